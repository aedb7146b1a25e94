/*
 * Starts the game on a headless stage and acts as its session, while TestServer takes the place of
 * the mediator and the system status. The constructor prepares the server, the settings and a
 * temporary data folder, runs the test's own preparation and only then starts the game with
 * TestParts, which swaps scenes and services. A test usually calls Arrive next, then steers
 * through SceneController and reads the state through Get, which asks the root context's injector.
 * Disposing ends the stage and deletes the folder.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Startup;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>
/// The real game on a headless stage, with a simulated server that answers at once. Plain scenes replace those that a test only
/// passes through.
/// </summary>
sealed class TestGame : HeadlessStage, ISession
{
    readonly string dataFolder = Directory.CreateTempSubdirectory("game").FullName;

    public TestGame(GameSettings? settings = null, IAssets? assets = null, Action<TestGame>? beforeStart = null)
        : base(assets ?? new TestAssets
        {
            ["bundles/flags/flags.txt"] = "",
            ["bundles/flags/ES.svg"] = TestAssets.Picture,
            ["bundles/flags/none.svg"] = TestAssets.Picture,
        })
    {
        Server = new TestServer(this);
        // Replaces the data folder even in settings that a test passes in, so no test writes
        // outside its temporary folder.
        Settings = (settings ?? new GameSettings()) with { DataFolder = dataFolder };
        // Runs after the server and settings are set, so the preparation can use both, and before
        // the start, so the game finds the files it wrote.
        beforeStart?.Invoke(this);
        ZorvantaGame.Start(Stage, Settings, new TestParts(this));
    }

    public TestServer Server { get; }
    public GameSettings Settings { get; }
    public string StoreFile => Path.Combine(dataFolder, "values.json");

    /// <summary>The scenes that were loaded, in order.</summary>
    public List<string> Scenes { get; } = [];

    public Signal<LoginResult> Began { get; } = new();
    public Signal<LoginResult> LoggedIn { get; } = new();
    public Signal Ended { get; } = new();
    public Signal LoggedOut { get; } = new();
    public Signal PlayerSaved { get; } = new();
    public Signal PlayerChanged { get; } = new();
    public SessionPlayer? Player { get; private set; }

    public Context Root => Stage.RootContext!;
    public ISceneController SceneController => Get<ISceneController>();
    public MyTimer Timer => Get<MyTimer>();
    public SceneTransitionView Curtain => Stage.Kept.GetInTree<SceneTransitionView>().Single();
    public DisplayObject Scene => Stage.Scene!;

    /// <summary>
    /// Only stores the player and sends no signal, unlike LogIn.
    /// </summary>
    public void SavePlayer(SessionPlayer player) => Player = player;

    /// <summary>
    /// Forgets the player without a signal. A test that wants the game to react sends LoggedOut
    /// itself.
    /// </summary>
    public void Logout() => Player = null;

    public T Get<T>() => Root.Injector.Get<T>();

    /// <summary>Lets the game run until a scene is shown and the curtain is open.</summary>
    public void WaitFor(string scene) =>
        RunUntil(() => Stage.SceneName == scene && Curtain.Object.Alpha == 0, $"open scene \"{scene}\"");

    /// <summary>Starts the game and goes home, as the log-in does.</summary>
    public void Arrive()
    {
        RunUntil(Server.IsConnected, "connection");
        SceneController.Go(LobbyScenes.Home);
        WaitFor("Home");
    }

    public void LogIn(string username)
    {
        // The player is set before the signals go out, so that their listeners already find it in
        // the session.
        Player = new(new() { username = username }, Settings.Zone);
        PlayerSaved.Send();
        LoggedIn.Send(new());
    }

    public override void Dispose()
    {
        // The stage goes first, so that the game has ended before its data folder is deleted.
        base.Dispose();
        Directory.Delete(dataFolder, recursive: true);
    }

    sealed class TestParts(TestGame game) : Subsystem
    {
        public override void LoadLayouts(Engine.Stage stage)
        {
            // A test that names a first scene keeps the real scenes and, below, the real
            // configuration. The session and the server are replaced in either case.
            if (game.Settings.FirstScene.Length > 0) return;
            // The real ones would play a match.
            stage.Scenes.Remove("Home");
            stage.Scenes.Remove("Match");
            stage.Scenes.Remove("CustomPlayers");
            foreach (string name in (string[])["Home", "Login", "Match", "ReconnectionScene", "CustomPlayers"])
            {
                // TryAdd fills the three names removed above, but gives Login and
                // ReconnectionScene a plain scene only if none is registered yet.
                stage.Scenes.TryAdd(name, () => new DisplayObject(name)
                {
                    Components =
                    {
                        new ContextView(scene => scene.AtStart<StartCommand>()),
                        new SceneWatcher(game),
                    },
                    Children = { new("Button") { Components = { new Frame(200, 80), new TouchArea() } } },
                });
            }
        }

        public override void LoadServices(Context context)
        {
            if (game.Settings.FirstScene.Length == 0) context.Injector.Share<ApplicationConfiguration, TestConfiguration>();
            context.Injector.Share<ISession>(game);
            context.Injector.Share<ISmartfoxServerMediator>(game.Server);
            context.Injector.Share<ISystemStatus>(game.Server);
        }
    }

    sealed class SceneWatcher(TestGame game) : Component
    {
        /// <summary>
        /// Just the plain scenes carry this component, so real ones such as SetAtlas don't appear
        /// in the list.
        /// </summary>
        protected override void OnCreated() => game.Scenes.Add(Object.Name);
    }

    /// <summary>Starts timers and leaves it to the scene change to stop them, as real scenes do.</summary>
    sealed class StartCommand(MyTimer timer) : Command
    {
        public override void Execute()
        {
            // Neither timer ends by itself during a short visit. If a scene change left them
            // running, the timer count would grow with each scene, which the test with a thousand
            // changes compares.
            timer.SetInterval(() => { }, 50);
            timer.SetTimeout(() => { }, 60_000);
        }
    }
}
