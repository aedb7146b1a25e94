using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>Brings players who look for a match together, and tells how many are at each venue.</summary>
sealed class MatchSearch(
    MatchHall hall, WaitingRoom waitingRoom, PlayerRecords players, MatchRecords matches, Random random) : IFeature
{
    /// <summary>Matches after which a player knows what can happen.</summary>
    const int FirstMatches = 5;

    /// <summary>The disk may be full, and have room again soon.</summary>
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
                    hall.CountPlayers(session.Zone, venue) + waitingRoom.Count(session.Zone, venue))],
            }));
    }

    public void OnLogout(Session session) => waitingRoom.Leave(session);

    public void Advance()
    {
        while (waitingRoom.TakeNext() is { } party)
        {
            if (hall.Begin(party.Zone, party.Venue, ChooseMode(party), party.Players)) continue;
            foreach (var player in party.Players) Wait(player, party.Venue, party.Modes, PauseAfterFailure);
        }
    }

    /// <summary>
    /// The house can score six caroms in a row and leave a newcomer with one shot. So it plays with him, if he lets it choose,
    /// where each has his ten turns: in his first matches, and until he has won once.
    /// </summary>
    string ChooseMode(WaitingRoom.Party party)
    {
        string mode = party.Modes[random.Next(party.Modes.Count)];
        return party.Players is [var alone] && party.Modes.Contains(PoolRules.FrenchMode)
            && matches.FindTally($"{alone.Account!.Id}", party.Zone) is { Played: < FirstMatches } or { Won: 0 }
            ? PoolRules.FrenchMode : mode;
    }

    void Search(Session session, LimboRequest request)
    {
        var known = PoolRules.GetModes(session.Zone);
        string[] modes = [.. request.GameModesA.Count == 0 ? known : known.Intersect(request.GameModesA)];
        var venue = VenueConfiguration.Standard.FirstOrDefault(venue => venue.Name == request.Venue);
        if (venue == null || modes.Length == 0)
            throw new SfsException($"Nobody plays \"{string.Join(", ", request.GameModesA)}\" in \"{request.Venue}\".");
        // It has crossed the news of his seat: there he goes, and loses nothing.
        if (hall.Find(session) is { } match) hall.Return(session, match);
        else Wait(session, venue, modes);
    }

    /// <summary>One whose game thought that he may play here learns how he really stands.</summary>
    void Wait(Session session, Venue venue, IReadOnlyList<string> modes, TimeSpan pause = default)
    {
        if (hall.FindObstacle(session, venue) == null) waitingRoom.Enter(session, venue, modes, pause);
        else players.Tell(session);
    }
}
