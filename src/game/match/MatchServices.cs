using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>What matches need for the whole run; the root context binds it.</summary>
public static class MatchServices
{
    public static void Bind(Injector root)
    {
        root.Share<ActionProvider>();
        root.Share<ActionResolver>();
        root.Share<StateMachine>();
        root.Share<PlayerManager>();
        root.Share<TurnManager>();
        root.Share<PlayerPresence>();
        root.Share<MatchManager>();
        root.Share<MatchSessionConfigurator>();
        root.Share<MatchFactory>();
        root.Share<MatchConfigurationFactory>();
        root.Share<MatchLauncher>();
        root.Share<MatchStatusManager>();
        root.Share<Resyncronizer>();
        root.Share<VenueValidator>();
        root.Share<DailyPointsFlag>();
        root.Share<MatchEndings>();
        root.Share<OpponentCues>();
        root.Share<OpponentPresence>();
        root.Share<GamePlayerFactory>();
    }

    /// <summary>Answers the messages that can come in any scene, and lets the events of matches reach the match scene.</summary>
    public static void BindCommands(Context root)
    {
        root.Messages.Bind<OnMatchStatusResponseCommand>(ExtensionRequestTypes.RESPONSE_MATCH_STATUS);
        root.Messages.Bind<OnRequestConnectionStatusCommand>(ExtensionRequestTypes.REQUEST_CONNECTION_STATUS);
        root.Messages.Bind<OnMatchCheatResponseCommand>(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE);
        root.Messages.Bind(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED,
            (DailyPointsFlag flag, MaxDailyPointsReachedResponse message) => flag.PushMaxPointsReached(message));
        root.Messages.Bind(ExtensionRequestTypes.MATCH_ENDED_RESPONSE,
            (MatchEndings endings, MatchEndedResponse message) => endings.Add(message));
        root.Commands.Bind(CoreEvents.ON_JOIN_ROOM).To<OnJoinRoomCommand>();
        root.Commands.Bind(CoreEvents.ON_USER_ENTER_ROOM).To<OnUserEnterRoomCommand>();
        root.Commands.Bind(CoreEvents.ON_USER_EXIT_ROOM).To<OnUserExitRoomCommand>();

        root.Bridge.Add(
            ActionEvents.ACTION_ADDED_TO_BUFFER, GameBaseEvents.CONNECTION_CHECKER_REQUEST, CoreEvents.MATCH_CREATED_FROM_ROOM,
            CoreEvents.ON_USER_EXIT_ROOM, CoreEvents.ON_USER_DISCONNECT_ROOM, CoreEvents.ON_OBJECT_MESSAGE,
            CoreEvents.GAME_RESYNCRONIZE, CoreEvents.POST_PROCESS_MATCH_STATUS, GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH,
            GameFlowEvents.SERVER_ENDED_MATCH, GameFlowEvents.GAME_PLAYER_INACTIVITY, GameFlowEvents.GAME_PLAYER_ACTIVE_AGAIN);
    }
}
