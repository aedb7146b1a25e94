/*
 * Shows or hides the inactivity panel as PlayerPresence changes.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Asks a player who let a turn run out whether they are still there.</summary>
public sealed class InactivityPanelView : View
{
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public PlayerPresence PlayerPresence { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Listen(PlayerPresence.Changed, () =>
        {
            if (PlayerPresence.IsInDoubt) Show();
            else Hide();
        });
        // The panel is a lasting object that outlives the match scene, so it has to be closed here
        // when the match or scene ends.
        Listen(MatchManager.Finished, Hide);
        Listen(SceneController.Left, Hide);
    }

    /// <summary>
    /// Doesn't hide the panel itself; that happens when PlayerPresence reports the change.
    /// </summary>
    public void ActiveAgain() => PlayerPresence.Confirm();

    void Show()
    {
        Object.IsActive = true;
        FxManager.Play(FXConst.QUESTION, 1);
        // The fade needs this start, as the last one left the panel opaque.
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Short);
    }

    void Hide() => Object.IsActive = false;
}
