/*
 * Wires the match services into the root context in two steps. Bind shares the long-lived
 * services, and BindCommands then ties server messages and room events to the commands and
 * services that handle them. MatchSubsystem calls both, and adds the bindings that belong to the
 * program with a server connection.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>The services that matches need and that live as long as the program. The root context binds them.</summary>
public static class MatchServices
{
    /// <summary>
    /// ActionProvider also takes an IMatchServer, which isn't bound here. The caller has to bind
    /// one before the provider is first needed, as MatchSubsystem does right after this call.
    /// </summary>
    public static void Bind(Injector root)
    {
        root.Share<ActionProvider>();
        root.Share<ActionResolver>();
        root.Share<PlayerManager>();
        root.Share<TurnManager>();
        root.Share<PlayerPresence>();
        root.Share<MatchManager>();
        // MatchManager reads the current match from this object and MatchLauncher replaces it
        // there, so both must get the same instance.
        root.Share<MatchSessionConfigurator>();
        root.Share<MatchFactory>();
        root.Share<MatchConfigurationFactory>();
        root.Share<MatchLauncher>();
        root.Share<MatchStatusManager>();
        root.Share<Resyncronizer>();
        root.Share<VenueValidator>();
        root.Share<DailyPointsFlag>();
        root.Share<MatchEndings>();
        root.Share<ConnectionChecker>();
        root.Share<OpponentCues>();
        root.Share<OpponentPresence>();
        root.Share<GamePlayerFactory>();
    }

    /// <summary>Binds the commands for messages that can arrive in any scene.</summary>
    public static void BindCommands(Context root)
    {
        root.Messages.Bind<OnMatchStatusResponseCommand>(ExtensionRequestTypes.RESPONSE_MATCH_STATUS);
        root.Messages.Bind<OnRequestConnectionStatusCommand>(ExtensionRequestTypes.REQUEST_CONNECTION_STATUS);
        root.Messages.Bind<OnMatchCheatResponseCommand>(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE);
        // These two messages need no command class: the handler passes the message straight to a
        // shared service.
        root.Messages.Bind(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED,
            (DailyPointsFlag flag, MaxDailyPointsReachedResponse message) => flag.PushMaxPointsReached(message));
        root.Messages.Bind(ExtensionRequestTypes.MATCH_ENDED_RESPONSE,
            (MatchEndings endings, MatchEndedResponse message) => endings.Add(message));

        // The connector isn't shared in Bind, so it must be bound elsewhere before this runs.
        var connector = root.Injector.Get<SmartfoxServerConnector>();
        root.Listen(connector.RoomJoined, root.Run<OnJoinRoomCommand>);
        root.Listen(connector.UserEntered, root.Run<OnUserEnterRoomCommand>);
        root.Listen(connector.UserLeft, root.Run<OnUserExitRoomCommand>);
    }
}
