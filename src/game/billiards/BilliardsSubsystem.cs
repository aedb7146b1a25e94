using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The game itself: its configuration, its table and the match scene.</summary>
public sealed class BilliardsSubsystem(GameSettings settings) : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        TablePictures.AddTo(stage.Atlases[TablePictures.Atlas], hasPockets: settings.Zone != GameZone.Carambole);
        stage.Scenes[SceneController.MATCH_SCENE_NAME] = MatchLayout.Build;
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<ApplicationConfiguration, ConfigGame>();
        context.Injector.Share<ActiveDesigns>();
        context.Injector.Share<Lesson>();
    }

    public override void Start(Injector services) => MatchExhibits.AddTo(services.Get<Gallery>());
}
