/*
 * Builds a hidden sign and, on Show, lets it pop up, stay briefly and shrink away before it calls
 * back.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A sign that appears over the reels for a moment when they have won free spins.</summary>
public sealed class FreeSpinSign : Component
{
    const float ShownTime = 1.1f;

    public static DisplayObject Create() => new DisplayObject("Free Spin") { IsActive = false }.With(
        new Frame(380, 130, Measures.RoundLarge)
        {
            Color = new(0xFF2E8C46),
            BottomColor = new(0xFF123F20),
            BorderColor = Palette.BrassLight,
            BorderWidth = 5,
            ShadowColor = Palette.Shadow,
            ShadowSize = 30,
        }).With(Texts.Line(() => Trans.MiniSlots.PrizePanelFreeSlot, Typography.Title, Palette.Ivory, 340))
        .With(new FreeSpinSign());

    public void Show(Action hidden)
    {
        Object.IsActive = true;
        Object.Scale = 0;
        Object.ScaleTo(1, Motion.Short, Ease.OutBack);
        // The time counts from the call of Show, so it includes the growing. The callback comes
        // after about 1.1 + 0.1 = 1.2 seconds.
        Object.After(ShownTime, () => Object.ScaleTo(0, 0.1f).Finished = () =>
        {
            // Hiding comes first, so a callback that shows the sign again isn't undone.
            Object.IsActive = false;
            hidden();
        });
    }
}
