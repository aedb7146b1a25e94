using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Startup;

/// <summary>
/// The curtain. It closes before a scene ends and opens when the next one has loaded, except for scenes that open it themselves
/// or stay hidden. While closed, it also blocks clicks.
/// </summary>
public sealed class SceneTransitionView : View, ISceneLoaded
{
    const float AnimationOpenTime = 0.5f;
    const float AnimationCloseTime = 0.19f;

    [Inject] public ApplicationConfiguration AppConfiguration { get; set; } = null!;
    [Inject] public Reconnection Reconnection { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public SceneTransitionService Curtain { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public bool IsClosed { get; private set; }

    [PostConstruct]
    public void Init()
    {
        Listen(Curtain.Opening, OpenAnimation);
        Listen(Curtain.Closing, CloseAnimation);
        Listen(SceneController.Leaving, CloseAnimation);
    }

    // Both take effect in the next frame, so that a scene can still keep the curtain closed while it starts.
    void OpenAnimation() => Timer.Defer(() => Move(isClosed: false, AnimationOpenTime));

    void CloseAnimation() => Timer.Defer(() => Move(isClosed: true, AnimationCloseTime));

    protected override void OnCreated()
    {
        Move(isClosed: false, 0);
        LayerHelper.SetLayerRecursively(Object, LayerHelper.TRANSITION_PANEL);
        base.OnCreated();
    }

    void ISceneLoaded.OnSceneLoaded(string scene)
    {
        if (scene == MatchScenes.Match) return;
        if (StaysClosed(scene)) Move(isClosed: true, 0);
        else OpenAnimation();
    }

    bool StaysClosed(string scene) => scene switch
    {
        StartScenes.SetAtlas or AssetsLoaderResolver.Transition => true,
        LobbyScenes.CustomVenue => VenuesContainerView.IsSpared(Session.Player!),
        LobbyScenes.CustomPlayers => !AppConfiguration.IsEnabledCustomPlayers(),
        LobbyScenes.CustomMatch => !AppConfiguration.HasMatchSettingsToConfig(),
        Reconnection.Scene => Reconnection.StartsAtOnce,
        _ => false,
    };

    void Move(bool isClosed, float seconds)
    {
        IsClosed = isClosed;
        if (Object.Get<TouchArea>() is { } blocker) blocker.IsEnabled = isClosed;
        float alpha = isClosed ? 1 : 0;
        if (seconds > 0)
        {
            Object.FadeTo(alpha, seconds);
            return;
        }
        Object.StopTween(TweenKind.Alpha);
        Object.Alpha = alpha;
    }
}
