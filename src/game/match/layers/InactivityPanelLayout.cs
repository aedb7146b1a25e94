/*
 * Builds the inactivity panel: a veil with a board that asks the player to continue.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

static class InactivityPanelLayout
{
    /// <summary>
    /// The view comes first because both the veil and the button call its ActiveAgain. The panel
    /// starts inactive, and the view activates it when the player's presence is in doubt.
    /// </summary>
    public static DisplayObject Build()
    {
        var view = new InactivityPanelView();
        // A click anywhere shows that the player is there.
        var veil = Surfaces.Veil();
        veil.Get<TouchArea>()!.Clicked = view.ActiveAgain;
        return new DisplayObject("Inactivity Panel")
        {
            IsActive = false,
            Depth = Depths.Inactivity,
            Components = { new Panel(), view },
            Children =
            {
                veil,
                Surfaces.Board(640, 284).With(
                    Texts.Create(() => Trans.Game.inactivity_detected, Typography.Body, Palette.Ivory, 540, TextAlign.Center)
                        .At(0, 46),
                    Buttons.Primary(() => Trans.Buttons.CONTINUE, view.ActiveAgain).At(0, -70)),
            },
        };
    }
}
