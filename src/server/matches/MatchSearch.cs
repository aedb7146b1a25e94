using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Server.Matches;

/// <summary>Finds opponents for players who look for a match, and reports how many players are at each venue.</summary>
sealed class MatchSearch(GameServer server, WaitingRoom waitingRoom) : IFeature
{
    /// <summary>The number of matches after which a player is no longer a beginner.</summary>
    const int FirstMatches = 5;

    /// <summary>How long players wait before the next try when a match couldn't be started.</summary>
    static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(5);

    public void Register(Requests requests)
    {
        requests.OnZone<LimboRequest>(ExtensionRequestTypes.LIMBO, Search);
        requests.OnZone(ExtensionRequestTypes.LIMBO_EXIT, (session, _) => waitingRoom.Leave(session));
        requests.OnZone(ExtensionRequestTypes.VENUE_PLAYERS_REQUEST, (session, _) => session.Respond(
            ExtensionRequestTypes.VENUE_PLAYERS_RESPONSE, new VenuePlayersResponse
            {
                Venues = [.. VenueConfiguration.Standard.Select(venue => venue.Name)],
                Counts = [.. VenueConfiguration.Standard.Select(venue =>
                    server.Matches.CountPlayers(session.Zone, venue) + waitingRoom.Count(session.Zone, venue))],
            }));
    }

    public void OnLogout(Session session) => waitingRoom.Leave(session);

    public void Advance()
    {
        while (waitingRoom.TakeNext() is { } party)
        {
            if (server.Matches.Begin(party.Zone, party.Venue, ChooseMode(party), party.Players)) continue;
            // At home the game continues in memory when the disk is full. Elsewhere players would wait until the operator has
            // made space, so they are sent back to the lobby.
            bool isDiskFull = party.Players.All(player => server.Matches.FindObstacle(player, party.Venue) == null);
            foreach (var player in party.Players)
            {
                if (isDiskFull && !server.IsAtHome) player.Respond(ExtensionRequestTypes.IS_SERVER_UNDER_MAINTENANCE_RESPONSE);
                else Wait(player, party.Venue, party.Modes, PauseAfterFailure);
            }
        }
    }

    /// <summary>
    /// Chooses the game mode. A house player can score six caroms in a row and leave a beginner with a single shot. So in their
    /// first matches, and until their first win, players who accept it get the mode where both have ten turns.
    /// </summary>
    string ChooseMode(WaitingRoom.Party party)
    {
        string mode = party.Modes[server.Dice.Next(party.Modes.Count)];
        return party.Players is [var alone] && party.Modes.Contains(PoolRules.FrenchMode)
            && server.MatchRecords.FindTally($"{alone.Account!.Id}", party.Zone) is { Played: < FirstMatches } or { Won: 0 }
            ? PoolRules.FrenchMode : mode;
    }

    void Search(Session session, LimboRequest request)
    {
        var known = PoolRules.GetModes(session.Zone);
        string[] modes = [.. request.GameModesA.Count == 0 ? known : known.Intersect(request.GameModesA)];
        var venue = VenueConfiguration.Standard.FirstOrDefault(venue => venue.Name == request.Venue);
        if (venue == null || modes.Length == 0)
            throw new SfsException($"There is no match \"{string.Join(", ", request.GameModesA)}\" in \"{request.Venue}\".");
        // The request crossed the message that a match was found. Send the player there, so that they don't lose the stake.
        if (server.Matches.Find(session) is { } match) server.Matches.Return(session, match);
        else Wait(session, venue, modes);
    }

    /// <summary>
    /// A client that offers a venue the player can't use has outdated data, so it gets the current player record.
    /// </summary>
    void Wait(Session session, Venue venue, IReadOnlyList<string> modes, TimeSpan pause = default)
    {
        if (server.Matches.FindObstacle(session, venue) == null) waitingRoom.Enter(session, venue, modes, pause);
        else server.Players.Tell(session);
    }
}
