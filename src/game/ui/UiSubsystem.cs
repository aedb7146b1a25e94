using System.Reflection.Metadata;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>Panels, notifications, loaders and sounds, for every scene.</summary>
/// <param name="operatorMessages">See <see cref="NotificationManager"/>.</param>
public sealed class UiSubsystem(List<string> operatorMessages) : Subsystem
{
    const uint SharpLayers = 1u << LayerHelper.NON_BLUR | 1u << LayerHelper.PARTICLES | 1u << LayerHelper.TRANSITION_PANEL;

    public override void LoadLayouts(Stage stage)
    {
        KitExhibits.LoadLayouts(stage);
        stage.Scenes[GalleryLayout.SceneName] = GalleryLayout.Build;
    }

    public override void AddLastingObjects(DisplayObject core)
    {
        var notification = NotificationLayout.Build();
        var blocker = new DisplayObject("Blur Collider")
        {
            IsActive = false,
            Depth = Depths.Blocker,
            Components = { new ScreenFill { Color = Palette.Veil }, new TouchArea() },
        };
        core.With(
            new DisplayObject("Camera") { Components = { new Camera { Layers = ~SharpLayers } } },
            new DisplayObject("Non Blur Camera") { Components = { new Camera { Layers = SharpLayers, Order = 100 } } },
            new DisplayObject("Room") { Depth = Depths.Room, Components = { new GameBackgroundView() } },
            new DisplayObject("Blur Manager") { Components = { new BlurManagerView { Blocker = blocker } } },
            blocker,
            notification,
            ToastLayout.Build(),
            LoadingLayout.BuildLoader(),
            new DisplayObject("Escape")
            {
                Components = { new EscapeButton { Notifications = notification.Get<NotificationPanelView>()! } },
            });
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<Notices>();
        context.Injector.Share<IPanelLoader, PanelLoader>();
        context.Injector.Share<EscapeTakers>();
        var notifications = new NotificationPanelLauncher();
        context.Injector.Share(notifications);
        context.Injector.Share<INotificationPanelLauncher>(notifications);
        context.Injector.Share<INotificationManager>(new NotificationManager(operatorMessages));
        context.Injector.Share<BlurManager>();
        context.Injector.Share<ILoaderPanelLauncher, LoaderPanelLauncher>();
        context.Injector.Share<IFXManager, FXManager>();
        context.Injector.Share<Gallery>();
    }

    public override void Start(Injector services)
    {
        // Creates both services now, because they must notice the end of the first scene.
        services.Get<IPanelLoader>();
        services.Get<IFXManager>();
        services.Get<ISceneController>().Leaving.Add(services.Get<NotificationPanelLauncher>().WithdrawQuestions);
        // Otherwise a button that is still held down could open a new question.
        services.Get<ISceneController>().Leaving.Add(services.Get<Stage>().Input.CancelPress);
        services.Get<FirstScene>().AddOpen(GalleryLayout.SceneName);
        KitExhibits.AddTo(services.Get<Gallery>());
        var visit = services.Get<Stage>().Kept.Add(new DisplayObject("Visit of the Gallery")
        {
            Components = { new GalleryKey(services) },
        });
        if (MetadataUpdater.IsSupported) visit.Add(new ExhibitRestart(services));
    }

    public override void End(Injector services) => services.Get<IFXManager>().End();
}
