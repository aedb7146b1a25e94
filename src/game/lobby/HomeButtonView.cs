using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>Leads back to the lobby.</summary>
public sealed class HomeButtonView : View
{
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public void OnPressHome() => SceneController.Go(LobbyScenes.Home);
}
