using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The game itself: its configuration, its table and the match scene.</summary>
public sealed class BilliardsSubsystem : Subsystem
{
    /// <summary>Milliseconds in which a match has begun.</summary>
    const int MatchStart = 1000;

    public override void LoadLayouts(Stage stage)
    {
        TablePictures.AddTo(stage.Atlases[TablePictures.Atlas]);
        stage.Scenes[SceneController.MATCH_SCENE_NAME] = MatchLayout.Build;
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<ApplicationConfiguration, ConfigGame>();
        context.Injector.Share<ActiveDesigns>();
        context.Injector.Share<Lesson>();
    }

    public override void Start(Injector services)
    {
        var gallery = services.Get<Gallery>();
        gallery.Add("Match", services => services.Get<OfflineMatchStarter>().Start());
        gallery.Add("Match, draw", services =>
        {
            services.Get<OfflineMatchStarter>().Start();
            services.Get<MyTimer>().SetTimeout(
                () => services.Get<Stage>().Scene!.Get<GameStrange>()?.Context!.Injector.Get<MatchFinisher>().FinalizeWithDraw(),
                MatchStart, persistent: true);
        });
    }
}
