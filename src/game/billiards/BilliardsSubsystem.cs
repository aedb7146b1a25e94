using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Adds billiards to the program: its configuration, its table and the match scene.</summary>
public sealed class BilliardsSubsystem(GameSettings settings) : Subsystem
{
    const int MillisToRest = 1200;

    public override void LoadLayouts(Stage stage)
    {
        TablePictures.AddTo(stage.Atlases[TablePictures.Atlas], hasPockets: settings.Zone != GameZone.Carambole);
        stage.Scenes[MatchScenes.Match] = MatchLayout.Build;
        MatchExhibits.LoadLayouts(stage);
        foreach (string zone in GameZone.All)
            stage.Templates[RulesView.ResourceOf(zone)] = () => RulesLayout.Build(zone);
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<ApplicationConfiguration, ConfigGame>();
        context.Injector.Share<ActiveDesigns>();
        context.Injector.Share<Lesson>();
    }

    public override void LoadCommands(Context context)
    {
        var scenes = context.Injector.Get<ISceneController>();
        context.Listen(scenes.Leaving, () =>
        {
            string next = scenes.SceneChangeInfo.NextScene;
            // These scenes lead to a match. The table's picture is prepared once the scene has opened and is idle.
            if (next is not (LobbyScenes.Limbo or LobbyScenes.CustomMatch or LobbyScenes.CustomPlayers)) return;
            context.Injector.Get<MyTimer>().SetTimeout(() => Backdrop.Prepare(
                context.Injector.Get<Stage>(), context.Injector.Get<ActiveDesigns>().Table, settings.Zone != GameZone.Carambole),
                MillisToRest, persistent: true);
        });
    }

    public override void Start(Injector services)
    {
        services.Get<HomeMenu>().Add(HomePlace.Rules, () => services.Get<IPanelLoader>().Go(
            new PopUpPanelLoaderModel(RulesView.ResourceOf(settings.Zone))));
        MatchExhibits.AddTo(services.Get<Gallery>());
        // The developer console was started just before this, so it shows the line.
        var config = services.Get<ApplicationConfiguration>();
        services.Get<Log>().Trace(
            $"Engine: {ApplicationConfiguration.EngineVersion} - App: {config.AppVersion} - Slots: {config.SlotsVersion}");
    }
}
