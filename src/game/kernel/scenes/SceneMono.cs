using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>What a scene's buttons call to change the scene.</summary>
public sealed class SceneMono : View
{
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public void GoToHome() => SceneController.GoToHome();

    public void GoToMatch() => SceneController.GoToMatch();

    public void GoToCustomPlayers() => SceneController.GoToCustomPlayers();

    public void GoToCustomMatchOnline() => SceneController.GoToCustomMatchOnline();

    public void GoToCustomVenue() => SceneController.GoToCustomVenue();

    public void GoToCustomMatchOffline() => SceneController.GoToCustomMatchOffline();

    public void GoToUsersList() => SceneController.GoToUsersList();
}
