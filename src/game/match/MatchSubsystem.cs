/*
 * Plugs matches into the program through the hooks of Subsystem. It registers the debug scene and
 * the summary templates, adds the inactivity panel to the lasting objects, and binds the match
 * services and commands. Start then connects services that must already be bound.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Adds what matches of all game kinds need: players, turns, results, and the panels around the table.</summary>
public sealed class MatchSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Scenes[MatchScenes.DebugMatch] = () =>
            new DisplayObject("DebugMatch") { Components = { new DebugMatchStrange() } };
        stage.Templates[MatchSummaryView.RESOURCES_NAME] = MatchSummaryLayout.Build;
        stage.Templates[MatchSummaryResultView.RESOURCES_NAME] = MatchSummaryResultLayout.Build;
    }

    public override void AddLastingObjects(DisplayObject core) => core.Add(InactivityPanelLayout.Build());

    public override void LoadServices(Context context)
    {
        MatchServices.Bind(context.Injector);
        context.Injector.Share<IMatchServer, MatchServer>();
        context.Injector.Share<OfflineMatchStarter>();
        context.Injector.Share<PreMatchEnvironment>();
    }

    public override void Start(Injector services)
    {
        var playerStatus = services.Get<PlayerStatusManager>();
        // Whatever the result, the end of a match moves the player's status on from playing.
        services.Get<MatchManager>().Finished.Add(_ => playerStatus.UpdateIdleStatus());
        var first = services.Get<FirstScene>();
        first.AddOpen(MatchScenes.DebugMatch);
        // When the program opens with the match scene, a default offline match is set up and
        // launched. The launcher goes to the scene itself, so there is nothing to return.
        first.Add(MatchScenes.Match, () =>
        {
            services.Get<OfflineMatchStarter>().Start();
            return null;
        });
    }

    public override void LoadCommands(Context context) => MatchServices.BindCommands(context);
}
