using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Where players are between matches.</summary>
public sealed class LobbySubsystem(GameSettings settings) : Subsystem
{
    public override void LoadLayouts(Stage stage) =>
        stage.Scenes[SceneController.HOME_SCENE_NAME] = () => HomeLayout.Build(settings.Zone);

    public override void Start(Injector services) => services.Get<Gallery>().AddScene("Home", SceneController.HOME_SCENE_NAME);
}
