using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Tells that the game is waiting for something. Meanwhile there is no way back.</summary>
public abstract class BusyView(int longestMillis) : View
{
    int timerId;

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public virtual void Show()
    {
        if (!Object.IsActive) Object.Alpha = 0;
        Object.IsActive = true;
        Object.FadeTo(1, Motion.Short);
        HideLater();
        PanelLoader.DisableBackButton(this);
    }

    /// <summary>Whatever the game waits for, the player gets the screen back when nothing happens for a while.</summary>
    protected void HideLater()
    {
        Timer.ClearTimeout(timerId);
        timerId = Timer.SetTimeout(Hide, longestMillis);
    }

    public void Hide()
    {
        Object.IsActive = false;
        Timer.ClearTimeout(timerId);
        PanelLoader.EnableBackButton(this);
    }
}
