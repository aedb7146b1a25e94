using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Lobby;

/// <summary>The way home. Scenes that have something to end first listen to "ON_GO_HOME".</summary>
public sealed class HomeButtonView : View
{
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public void OnPressHome()
    {
        Dispatcher.Dispatch(CoreEvents.ON_GO_HOME);
        SceneController.Go(LobbyScenes.Home);
    }
}
