using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Billiards;

/// <summary>The button with the chosen spin; it opens the <see cref="SpinSelectorView"/>.</summary>
public sealed class UiSpinContainerView(DisplayObject spin, DisplayObject spinBg) : View, IShotControl
{
    const float MoveTime = 0.5f;

    float showY, hideY;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    public void Init()
    {
        (showY, hideY) = (Object.Y, Object.Y - spinBg.Widget!.Height * 1.5f);
        (Object.Y, Object.Alpha) = (hideY, 0);
        RenderPreview();
    }

    public void Show()
    {
        Object.MoveTo(Object.X, showY, MoveTime, Ease.OutCubic);
        Object.FadeTo(1, MoveTime);
    }

    public void Hide()
    {
        Object.MoveTo(Object.X, hideY, MoveTime, Ease.InCubic);
        Object.FadeTo(0, MoveTime);
    }

    public void RenderPreview()
    {
        float reach = spinBg.Widget!.Width / 2 - spin.Widget!.Width;
        (spin.X, spin.Y) = ((float)BoardManager.NextSpin.x * reach, (float)BoardManager.NextSpin.y * reach);
    }
}
