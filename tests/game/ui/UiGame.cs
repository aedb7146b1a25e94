/*
 * Starts a game for the tests of widgets, panels and sounds and empties its scene down to one
 * object, Base, to which they add their own. The constructor and ChangeScene both end in
 * SetUpScene, which makes a new Base, so tests must read the property again after a change of
 * scene.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>The real game in a scene with an empty main screen.</summary>
sealed class UiGame : IDisposable
{
    readonly TestGame game = new(assets: FolderAssets.BesideProgram);

    public UiGame()
    {
        // Set before the game arrives, so that the first scene already has this size.
        Host.Stage.Screen = new ScreenSize(1024, 768);
        game.Arrive();
        SetUpScene();
    }

    public HeadlessStage Host => game;
    public DisplayObject Base { get; private set; } = null!;
    public IPanelLoader Panels => Get<IPanelLoader>();
    public INotificationPanelLauncher Notifications => Get<INotificationPanelLauncher>();
    public Settings Settings => Get<Settings>();

    public T Get<T>() => game.Get<T>();

    public void ChangeScene()
    {
        var scene = game.Scene;
        game.SceneController.Go(LobbyScenes.Home);
        // Compares the scene objects and not their names, so going from the home scene to a new
        // home scene counts as well.
        Host.RunUntil(() => game.Scene != scene, "next scene");
        SetUpScene();
    }

    public void Dispose() => game.Dispose();

    void SetUpScene()
    {
        game.Scene.Children.DestroyAll();
        Base = game.Scene.Add(new DisplayObject("Base") { Components = { new GameBackgroundView() } });
        Panels.SetBaseDisplayObject(Base);
        Host.Run(0.7);
    }
}
