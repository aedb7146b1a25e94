using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>The way home.</summary>
public sealed class HomeButtonView : View
{
    [Inject] public ISceneController SceneController { get; set; } = null!;

    /// <summary>What the scene has to end first.</summary>
    public Action? Leaving { get; set; }

    public void OnPressHome()
    {
        Leaving?.Invoke();
        SceneController.Go(LobbyScenes.Home);
    }
}
