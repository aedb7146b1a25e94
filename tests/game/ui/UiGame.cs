using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>The interface kit on a headless stage, with a plain scene that has a main screen and a few panels.</summary>
sealed class UiGame : IDisposable, ISettings, ISettingsManager
{
    public UiGame(int width = 1024, int height = 768)
    {
        Host = new HeadlessStage(width: width, height: height);
        Timer = new MyTimer(new Log(Host.Stage.Log));
        Host.Stage.TimersDue += Timer.Advance;
        var ui = new UiSubsystem();
        ui.LoadLayouts(Host.Stage);
        var core = new DisplayObject("Core") { Components = { new Root(this, ui) } };
        ui.AddLastingObjects(core);
        Host.Stage.Kept.Add(core);
        ui.Start(Host.Stage.RootContext!.Injector);
        foreach (string name in (string[])["First", "Second"])
            Host.Stage.Scenes[name] = () => new DisplayObject(name) { Components = { new SceneRoot() }, Children = { new("Base") { Components = { new Room() } } } };
        Enter("First");
    }

    public HeadlessStage Host { get; }
    public MyTimer Timer { get; }
    public bool IsFxOn { get; set; } = true;
    public bool IsMusicOn { get; set; } = true;
    public DisplayObject Base { get; private set; } = null!;
    public IPanelLoader Panels => Get<IPanelLoader>();
    public INotificationPanelLauncher Notifications => Get<INotificationPanelLauncher>();

    ISettings ISettingsManager.Settings => this;
    bool ISettings.IsMusicEnable() => IsMusicOn;
    bool ISettings.IsFxEnable() => IsFxOn;

    public T Get<T>() => Host.Stage.RootContext!.Injector.Get<T>();

    public void Dispatch(string name, object? data = null) => Host.Stage.RootContext!.Dispatcher.Dispatch(name, data);

    /// <summary>Changes the scene as the game does.</summary>
    public void Enter(string scene)
    {
        Dispatch(CoreEvents.PRE_EXIT_SCENE);
        Timer.ClearScene();
        Host.Stage.LoadScene(scene);
        Host.Run(0.1);
        Base = Host.Stage.Scene!.Find("Base")!;
        Panels.SetBaseDisplayObject(Base);
    }

    public void Dispose() => Host.Dispose();

    sealed class Root(UiGame game, UiSubsystem ui) : ContextView
    {
        protected override Context CreateContext(Context? root) => new RootContext(game, ui);
    }

    sealed class RootContext(UiGame game, UiSubsystem ui) : MVCSContextBase(null)
    {
        protected override void MapServices()
        {
            Injector.Bind<Engine.Stage>().ToValue(game.Host.Stage).CrossContext();
            Injector.Bind<MyTimer>().ToValue(game.Timer).CrossContext();
            Injector.Bind<ISettingsManager>().ToValue(game).CrossContext();
            ui.LoadServices(this);
        }

        protected override void MapMediators() => ui.LoadMediators(this);

        protected override void MapCommands() => ui.LoadCommands(this);
    }

    sealed class SceneRoot : ContextView
    {
        protected override Context CreateContext(Context? root) => new SceneContext(root);
    }

    sealed class SceneContext(Context? root) : MVCSContextBase(root);
}
