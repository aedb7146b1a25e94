using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scene "CustomPlayers".</summary>
static class CustomPlayerLayout
{
    const int Seats = 4;
    const float Width = 236, Height = 400;

    public static DisplayObject Build()
    {
        CustomPlayerView view = null!;
        var home = new HomeButtonView();
        DisplayObject[] seats = [.. Enumerable.Range(0, Seats).Select(BuildSeat)];
        DisplayObject[] marks =
        [
            .. Enumerable.Range(1, Seats - 1).Select(number => new DisplayObject($"VS{number}")
            {
                Components = { new Label("VS", 38, TextWeight.Bold) { Color = Palette.BrassLight } },
            }),
        ];
        var title = Texts.Title(() => Trans.CustomPlayers.CUSTOM_PLAYER_SUB_TITTLE, 760).At(0, 322);
        view = new CustomPlayerView([.. seats.Select(seat => seat.Get<CustomSeatView>()!)], marks, title.Get<LocalizedText>()!,
            home);
        return new DisplayObject(SceneController.CUSTOM_PLAYERS_SCENE_NAME)
        {
            Children =
            {
                title,
                new DisplayObject("Seats") { Y = 24 }.With(marks).With(seats),
                Buttons.Primary(() => Trans.Buttons.PLAY, () => view.Submit(), 300, Icons.Play).At(0, -274),
                SceneCorners.Home(home),
            },
        }.With(view);
    }

    static DisplayObject BuildSeat(int index)
    {
        const float choiceWidth = Width - 24, portraitWidth = 150;
        CustomSeatView view = null!;
        var person = Choices.Radio(() => Trans.CustomPlayers.person, isOn: true, _ => view.IsComputer = false, choiceWidth);
        var computer = Choices.Radio(() => Trans.CustomPlayers.computer, isOn: false, _ => view.IsComputer = true, choiceWidth);
        var personFace = Portraits.Whole(portraitWidth, FaceOf(Trans.Game.player_number)).At(0, 72);
        var computerFace = Portraits.Whole(portraitWidth, FaceOf(Trans.Game.computer_number)).At(0, 72);
        view = new CustomSeatView(
            person.Get<FormOptionView>()!, computer.Get<FormOptionView>()!, personFace.Get<AvatarDisplayView>()!, computerFace);
        return Surfaces.Card(Width, Height).Named($"CustomPlayer{index + 1}").With(view).With(
            personFace, computerFace, person.At(0, -96), computer.At(0, -150));

        // As they will sit at the table, where nobody else has these names.
        AvatarProxy FaceOf(string name) => HouseAvatar.Create(Trans.Vars(name, ("number", $"{index + 1}")));
    }
}
