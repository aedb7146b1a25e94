/*
 * Draws the next spin as a knob on a small ball, again after each change.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>The button with the chosen spin; it opens the <see cref="SpinSelectorView"/>.</summary>
public sealed class UiSpinContainerView(DisplayObject spin, DisplayObject spinBg) : RisingView
{
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        // Takes the current height as the shown place, then starts out of view.
        BeginHidden(spinBg.Widget!.Height);
        Listen(BoardManager.SpinChanged, RenderPreview);
        RenderPreview();
    }

    void RenderPreview()
    {
        // With a ball 60 wide and a knob 10 wide the reach is 20, so a spin of 0.5 moves the knob
        // by 10.
        float reach = spinBg.Widget!.Width / 2 - spin.Widget!.Width;
        (spin.X, spin.Y) = ((float)BoardManager.NextSpin.x * reach, (float)BoardManager.NextSpin.y * reach);
    }
}
