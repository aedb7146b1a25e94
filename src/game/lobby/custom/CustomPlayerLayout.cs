/*
 * Builds four seats, three marks between them and the play button, and hands them to
 * CustomPlayerView, which places them and hides those that a match doesn't need. A choice at a
 * seat goes first to that seat's CustomSeatView and then to SeatPlayers, which reads the seats
 * anew.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scene "CustomPlayers".</summary>
static class CustomPlayerLayout
{
    /// <summary>
    /// The largest number of players that Seating has places for. With fewer seats here, some
    /// players of a larger match would have none.
    /// </summary>
    const int Seats = 4;
    /// <summary>
    /// Partners in a couples match have their centres 240 apart, for example at -392 and -152. A
    /// width of 236 leaves a gap of 4 between their cards.
    /// </summary>
    const float Width = 236, Height = 400;

    public static DisplayObject Build()
    {
        // Stays null until the seats exist, because the view takes them in its constructor. The
        // lambdas read the variable when the player presses something, and by then it is set.
        CustomPlayerView view = null!;
        var home = new HomeButtonView();
        DisplayObject[] seats = [.. Enumerable.Range(1, Seats).Select(number => BuildSeat(number, () => view.SeatPlayers()))];
        DisplayObject[] marks =
        [
            .. Enumerable.Range(1, Seats - 1).Select(number => Marks.Versus().Named($"VS{number}")),
        ];
        var title = Texts.Title(() => Trans.CustomPlayers.CUSTOM_PLAYER_SUB_TITTLE, 760).At(0, 322);
        view = new CustomPlayerView([.. seats.Select(seat => seat.Get<CustomSeatView>()!)], marks, title.Get<LocalizedText>()!,
            home);
        return new DisplayObject(LobbyScenes.CustomPlayers)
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

    static DisplayObject BuildSeat(int number, Action chosen)
    {
        const float choiceWidth = Width - 24, portraitWidth = 150;
        CustomSeatView view = null!;
        var person = Choices.Radio(() => Trans.CustomPlayers.person, isOn: true, _ => Choose(isComputer: false), choiceWidth);
        var computer = Choices.Radio(() => Trans.CustomPlayers.computer, isOn: false, _ => Choose(isComputer: true), choiceWidth);
        var face = Portraits.Whole(portraitWidth).At(0, 72);
        view = new CustomSeatView(
            person.Get<FormOptionView>()!, computer.Get<FormOptionView>()!, face.Get<AvatarDisplayView>()!);
        return Surfaces.Card(Width, Height).Named($"CustomPlayer{number}").With(view).With(
            face, person.At(0, -96), computer.At(0, -150));

        // The seat has to change before the callback, because SeatPlayers reads IsComputer of the
        // active seats to build the new configuration.
        void Choose(bool isComputer)
        {
            view.IsComputer = isComputer;
            chosen();
        }
    }
}
