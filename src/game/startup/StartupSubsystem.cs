using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Inspector;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>The scenes in which the game starts, the curtain between all scenes, and the developers' tools.</summary>
public sealed class StartupSubsystem(GameSettings settings) : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Scenes[SceneController.PRELOAD_SCENE_NAME] = () =>
            StartPicture.Build(SceneController.PRELOAD_SCENE_NAME, settings.Zone).WithOwnTable();
        stage.Scenes[SceneController.SETATLAS_SCENE_NAME] = () => new DisplayObject("SetAtlas")
        {
            Components = { new ContextView(scene => scene.Commands.Bind(Context.Started).To<OnSetAtlasStartCommand>()) },
        };
        stage.Scenes[SceneController.LOGIN_SCENE_NAME] = () => LoginLayout.Build(settings.Zone);
        stage.Scenes[SceneController.UPGRADE_APPLICATION_NAME] = () => UpgradeAppLayout.Build(settings.Zone);
    }

    public override void AddLastingObjects(DisplayObject core)
    {
        core.Add(CurtainLayout.Build(settings.Zone));
        if (settings.DeveloperAccounts.Count == 0 && settings.DeveloperServerName.Length == 0) return;
        core.Add(DeveloperLayout.Build());
        core.Add(new DisplayObject("Inspector")
        {
            Depth = Depths.Inspector,
            Layer = LayerHelper.NON_BLUR,
            Components = { new DisplayInspector() },
        });
    }

    public override void LoadServices(Context context) => context.Injector.Share<LogoutState>();

    public override void LoadMediators(Context context)
    {
        context.Mediators.Bind<SceneTransitionView, SceneTransitionMediator>();
        context.Mediators.Bind<DebuggerTracerView, DebuggerTracerMediator>();
    }

    public override void LoadCommands(Context context)
    {
        context.Commands.Bind(CoreEvents.LOGOUT).To<LogoutCommand>();
        context.Bridge.Add(CoreEvents.LOGOUT);
    }

    public override void Start(Injector services)
    {
        var gallery = services.Get<Gallery>();
        gallery.AddScene("Start", SceneController.PRELOAD_SCENE_NAME);
        gallery.AddScene("Login", SceneController.LOGIN_SCENE_NAME);
        gallery.AddScene("New version", SceneController.UPGRADE_APPLICATION_NAME);
    }
}
