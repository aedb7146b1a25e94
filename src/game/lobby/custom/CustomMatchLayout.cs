/*
 * Builds the scene in which the modes of a match are chosen, and wires its parts to
 * CustomMatchView. The form asks ModeTexts for titles and BuildCard for the picture and the aim of
 * each option; the play button submits the view.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scene "CustomMatch".</summary>
static class CustomMatchLayout
{
    public static DisplayObject Build()
    {
        // The button's lambda captures this variable, not its value. It may be null while the
        // scene is built, but has to be set before the first press.
        CustomMatchView view = null!;
        var home = new HomeButtonView();
        var form = new FormView { Width = 860, OptionTitle = ModeTexts.Title, OptionCard = BuildCard };
        var title = Texts.Title(() => Trans.CustomMatch.WHICH_GAME, 700).At(0, 322);
        var twoPlay = Texts.Small(() => Trans.CustomMatch.two_take_turns, 700).At(0, -214);
        view = new CustomMatchView(form, title.Get<LocalizedText>()!, twoPlay, home);
        return new DisplayObject(LobbyScenes.CustomMatch)
        {
            Children =
            {
                title,
                twoPlay,
                new("Form") { Y = 22, Components = { form } },
                Buttons.Primary(() => Trans.Buttons.PLAY, () => view.Submit(), 300, Icons.Play).At(0, -274),
                SceneCorners.Home(home),
            },
        }.With(view);
    }

    /// <summary>
    /// The name of the option selects the drawing in the atlas, so a mode with a card needs an
    /// entry in ModePictures.
    /// </summary>
    static (DisplayObject Picture, string Text) BuildCard(IConfigOption option) =>
        (new DisplayObject("Picture") { Components = { new Sprite(ModePictures.Atlas, ModePictures.Of(option.Name)) } },
            ModeTexts.Goal(option));
}
