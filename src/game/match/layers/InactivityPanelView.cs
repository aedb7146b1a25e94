using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Asks a player who let a turn run out whether anybody is there.</summary>
public sealed class InactivityPanelView : View
{
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public PlayerPresence PlayerPresence { get; set; } = null!;

    public void Show()
    {
        Object.IsActive = true;
        FxManager.Play(FXConst.QUESTION, 1);
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Short);
    }

    public void Hide() => Object.IsActive = false;

    public void ActiveAgain() => PlayerPresence.Confirm();
}
