/*
 * Lets a gain pop up over the table, rise and fade, and then deactivates the object. Show sets
 * every starting value itself, so a new gain begins from the same state whatever the last flash
 * left behind.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows points that were just scored, large over the table for a moment, and the reason for them.</summary>
public sealed class ScoreFlash(Label label, Label reason) : View
{
    const float GrowTime = 0.4f, RiseTime = 1.6f, Rise = 60;

    [Inject] public IFXManager FxManager { get; set; } = null!;

    public void Show(int points, string why = "")
    {
        // Score boards pass on each difference they find, so 0 is the usual value; a score that
        // falls isn't flashed either.
        if (points <= 0) return;
        (label.Text, reason.Text) = ("+" + Numbers.Text(points), why);
        FxManager.Play(FXConst.YOUR_TURN, 0.5f, unique: true);
        Object.IsActive = true;
        (Object.Y, Object.Alpha, Object.Scale) = (TableMeasures.Y, 1, 0.4f);
        // The number reaches full size after 0.4 of the 1.6 seconds. The cubic easing keeps it
        // readable: at half time it has risen 52.5 of 60 but is still 0.875 opaque.
        Object.ScaleTo(1, GrowTime, Ease.OutBack);
        Object.MoveTo(Object.X, TableMeasures.Y + Rise, RiseTime, Ease.OutCubic);
        Object.FadeTo(0, RiseTime, Ease.InCubic).Finished = () => Object.IsActive = false;
    }
}
