using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Inspector;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>The scenes in which the game starts, the curtain between all scenes, and the developers' tools.</summary>
public sealed class StartupSubsystem(GameSettings settings) : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Scenes[StartScenes.Preload] = () =>
            StartPicture.Build(StartScenes.Preload, settings.Zone).WithOwnTable();
        stage.Scenes[StartScenes.SetAtlas] = () => new DisplayObject("SetAtlas")
        {
            Components = { new ContextView(scene => scene.AtStart<OnSetAtlasStartCommand>()) },
        };
        stage.Scenes[AssetsLoaderResolver.Transition] = TransitionSceneLayout.Build;
        stage.Scenes[StartScenes.Login] = () => LoginLayout.Build(settings.Zone);
        stage.Scenes[StartScenes.UpgradeApp] = () => UpgradeAppLayout.Build(settings.Zone);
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

    public override void LoadCommands(Context context) =>
        context.Listen(context.Injector.Get<ISession>().LoggedOut, context.Run<LogoutCommand>);

    public override void Start(Injector services)
    {
        foreach (string scene in (string[])[StartScenes.Preload, StartScenes.SetAtlas])
            services.Get<FirstScene>().Add(scene, () => "every start passes through it.");
        services.Get<FirstScene>().Add(AssetsLoaderResolver.Transition, () => "it only leads to others.");
        var gallery = services.Get<Gallery>();
        gallery.AddScene("Start", StartScenes.Preload);
        gallery.AddScene("Login", StartScenes.Login);
        gallery.Add("Login, Facebook offered", all =>
        {
            all.Get<IFacebookClient>().Init(new());
            Gallery.GoTo(StartScenes.Login, all);
        });
        gallery.AddScene("New version", StartScenes.UpgradeApp);
    }
}
