using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>
/// The curtain: it closes before a scene goes and opens over the next, unless that scene opens it itself or the player is
/// to see nothing of it. While it is closed it also keeps clicks from what is behind it.
/// </summary>
public sealed class SceneTransitionView : View, ISceneLoaded
{
    const float AnimationOpenTime = 0.5f;
    const float AnimationCloseTime = 0.19f;

    [Inject] public ApplicationConfiguration AppConfiguration { get; set; } = null!;
    [Inject] public Reconnection Reconnection { get; set; } = null!;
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

    // Both begin with the next frame: a scene that asks for a closed curtain while it starts has the last word.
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
