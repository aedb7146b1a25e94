using Zorvanta.Contract;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Challenges;

/// <summary>
/// Delivers challenges between players, and starts a match when they agree. Both are notified of how a challenge ends.
/// </summary>
sealed class ChallengeMessenger(GameServer server, Relationships relationships, TimeProvider time) : IFeature
{
    /// <summary>How long a challenge stays open. A rematch does so until a player leaves the result of the match.</summary>
    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(45);

    /// <summary>How many bytes a challenge counts towards the limit of what a player can send to others.</summary>
    const int Weight = 8192;

    const int LongestId = 36;

    readonly List<Challenge> open = [];

    public void Register(Requests requests)
    {
        requests.OnZone<ChallengePlayerRequest>(ExtensionRequestTypes.CHALLENGE_PLAYER_REQUEST, Send);
        requests.OnZone<ChallengePlayerRequest>(ExtensionRequestTypes.CHALLENGE_CUSTOM_REQUEST, SendCustom);
        requests.OnZone<ChallengeRematchRequest>(ExtensionRequestTypes.CHALLENGE_REMATCH_REQUEST, AskForRematch);
        requests.OnZone<ChallengeConfirmRequest>(ExtensionRequestTypes.CHALLENGE_CONFIRM_REQUEST, Accept);
        requests.OnZone<ChallengeRejectRequest>(ExtensionRequestTypes.CHALLENGE_REJECTED_REQUEST, (session, request) =>
        {
            if (Find(session, request.Id) is { } challenge) Refuse(session, challenge);
        });
        requests.OnZone(ExtensionRequestTypes.CHALLENGE_USER_NOT_ACCEPT_REMATCH_REQUEST,
            (session, _) => RefuseRematch(session));
    }

    public void Advance()
    {
        foreach (var challenge in open.ToArray())
        {
            if (challenge.Players.FirstOrDefault(server.Matches.IsTaken) is { } busy)
                End(challenge, ChallengeRejectType.PLAYER_IS_PLAYING, busy);
            else if (challenge.Type != ChallengeMessage.REMATCH && time.GetElapsedTime(challenge.Began) > LongestWait)
                End(challenge, ChallengeRejectType.EXPIRED);
            else Offer(challenge);
        }
    }

    public void OnLogout(Session session)
    {
        foreach (var challenge in FindAll(session)) End(challenge, ChallengeRejectType.PLAYER_IS_OFFLINE, session);
    }

    /// <summary>Sends a challenge, which ends all other challenges of the player.</summary>
    void Send(Session session, ChallengePlayerRequest request) => Send(session, request, ChallengeMessage.DEFAULT, _ => true);

    /// <summary>
    /// Sends a challenge to a match that the player has set up. Challenges from others stay open meanwhile. If the invitee
    /// declines, it ends, as no other player is invited.
    /// </summary>
    void SendCustom(Session session, ChallengePlayerRequest request)
    {
        // Clients can ask for matches with more players, which this server doesn't support.
        if (request.PlayerNames.Count == 2 && request.GameModes.Contains(MatchRules.TwoPlayers))
            Send(session, request, ChallengeMessage.CUSTOM, other => other.Challenger == session);
        else Tell(session, request.Id, ChallengeRejectType.GENERIC);
    }

    /// <param name="isOver">Selects the challenges of the player that end by this one. Those from the invitee never do.</param>
    void Send(Session session, ChallengePlayerRequest request, string type, Func<Challenge, bool> isOver)
    {
        var venue = VenueConfiguration.Standard.FirstOrDefault(venue => venue.Name == request.Venue);
        if (venue == null || request.Id.Length is 0 or > LongestId || request.PlayerNames is not [_, var name]
            || request.GameModes is not [var mode, MatchRules.TwoPlayers] || !PoolRules.GetModes(session.Zone).Contains(mode))
        {
            throw new SfsException("There is no match like the one in this challenge.");
        }
        session.ChargeRelay(Weight);

        var account = server.Accounts.FindMeant(request.PlayerIds.ElementAtOrDefault(1) ?? "", name);
        if (account?.Id == session.Account!.Id) throw new SfsException("Players can't challenge themselves.");
        foreach (var other in FindAll(session))
            if (isOver(other) && (other.Challenger == session || other.Challenger.Account!.Id != account?.Id)) Leave(session, other);
        if (account != null && server.House.Contains(account.Id))
        {
            PlayHouse(session, request.Id, venue, mode, account);
            return;
        }
        var invitee = account == null ? null : server.FindSession(account.Id);
        string? obstacle = invitee == null ? ChallengeRejectType.PLAYER_IS_OFFLINE
            : invitee.Zone != session.Zone ? ChallengeRejectType.PLAYER_IS_OTHER_GAME
            : IsBlocked(session, invitee) ? ChallengeRejectType.GENERIC
            : IsAtTable(invitee) ? ChallengeRejectType.PLAYER_IS_PLAYING
            : null;
        if (obstacle != null) Tell(session, request.Id, obstacle);
        else Open(new(request.Id, type, venue, mode, session, invitee!, time.GetTimestamp()));
    }

    /// <summary>Starts a match with a house player, as these accept every challenge.</summary>
    void PlayHouse(Session session, string id, Venue venue, string mode, Account rival)
    {
        if (server.Matches.IsTaken(session) || server.Matches.FindObstacle(session, venue) != null)
        {
            Tell(session, id, ChallengeRejectType.VALIDATION_MYSELF);
            return;
        }
        if (!server.Matches.Begin(session.Zone, venue, mode, [session], rival, announce: () => Confirm(session, id)))
            Tell(session, id, ChallengeRejectType.GENERIC);
    }

    /// <summary>Asks the last opponent for a rematch, or accepts it if the opponent has asked first.</summary>
    void AskForRematch(Session session, ChallengeRematchRequest request)
    {
        // Somebody else's challenge can have the id of the match, because clients choose these ids.
        if (FindAll(session).FirstOrDefault(other => other.Type == ChallengeMessage.REMATCH && other.Id == request.Id) is { } known)
        {
            Accept(session, known);
            return;
        }
        session.ChargeRelay(Weight);
        var (match, rival) = FindLastMatch(session);
        if (match?.id != request.Id || rival == null)
        {
            Tell(session, request.Id, ChallengeRejectType.GENERIC);
            return;
        }
        var venue = VenueConfiguration.Standard.First(venue => venue.Name == match.venue.name);
        string mode = PoolRules.GetModes(session.Zone)
            .First(mode => match.matchConfig.modes.Exists(played => played.name == mode));
        if (FindHere(rival, session.Zone) is { } opponent && !IsBlocked(session, opponent))
            Open(new(match.id, ChallengeMessage.REMATCH, venue, mode, session, opponent, time.GetTimestamp()));
        else
            Tell(session, request.Id, ChallengeRejectType.GENERIC);
    }

    /// <summary>Handles a player who doesn't want a rematch, and notifies the last opponent, who may be waiting for it.</summary>
    void RefuseRematch(Session session)
    {
        foreach (var challenge in FindAll(session))
            if (challenge.Type == ChallengeMessage.REMATCH) Leave(session, challenge);
        session.ChargeRelay(Weight);
        if (server.Matches.IsTaken(session)) return;
        if (FindLastMatch(session).Rival is not { } rival) return;
        FindHere(rival, session.Zone)?.Respond(ExtensionRequestTypes.CHALLENGE_USER_NOT_ACCEPT_REMATCH_RESPONSE,
            new NotAcceptRematchResponse { PlayerName = session.Account!.Name, UserId = $"{session.Account.Id}" });
    }

    void Open(Challenge challenge)
    {
        if (open.Find(first => first.Challenger == challenge.Invitee && first.Invitee == challenge.Challenger) is { } first
            && TryAgree(first, challenge))
        {
            return;
        }
        open.Add(challenge);
        if (IsPossible(challenge)) Offer(challenge);
    }

    /// <summary>
    /// Starts a match between two players who have challenged each other. The first challenge decides how they play, unless only
    /// the second player has set up the match. The lower stake counts. Returns false when the match isn't possible.
    /// </summary>
    bool TryAgree(Challenge first, Challenge second)
    {
        if (second.Venue.Bet < first.Venue.Bet) first.Venue = second.Venue;
        if (!IsPossible(first)) return false;
        bool hasSecondChosen = first.Type == ChallengeMessage.DEFAULT && second.Type == ChallengeMessage.CUSTOM;
        Begin(first, hasSecondChosen ? second.Mode : first.Mode, second.Id);
        return true;
    }

    /// <summary>
    /// Sends the challenge to the invitee. Clients ignore challenges until they have left the room of the last match.
    /// </summary>
    static void Offer(Challenge challenge)
    {
        if (challenge.IsOffered || challenge.Invitee.Room != null) return;
        challenge.IsOffered = true;
        challenge.Invitee.Respond(ExtensionRequestTypes.CHALLENGE_PLAYER_RESPONSE, challenge.ToMessage());
    }

    void Accept(Session session, ChallengeConfirmRequest request)
    {
        if (Find(session, request.Id) is { } challenge) Accept(session, challenge);
        // The challenge ended before the client showed it.
        else Tell(session, request.Id, ChallengeRejectType.EXPIRED);
    }

    void Accept(Session session, Challenge challenge)
    {
        if (session == challenge.Invitee && IsPossible(challenge)) Begin(challenge, challenge.Mode);
    }

    /// <param name="mutualId">The id of the invitee's own challenge to the challenger, if there is one.</param>
    void Begin(Challenge challenge, string mode, string? mutualId = null)
    {
        open.Remove(challenge);
        // Confirm the challenges before the players join the match, as clients then drop all that are open.
        if (!server.Matches.Begin(challenge.Challenger.Zone, challenge.Venue, mode, challenge.Players, announce: ConfirmAll))
        {
            End(challenge, ChallengeRejectType.GENERIC);
            if (mutualId != null) Tell(challenge.Invitee, mutualId, ChallengeRejectType.GENERIC);
        }

        void ConfirmAll()
        {
            if (mutualId != null) Confirm(challenge.Invitee, mutualId);
            foreach (var player in challenge.Players) Confirm(player, challenge.Id);
        }
    }

    static void Confirm(Session player, string id) => player.Respond(
        ExtensionRequestTypes.CHALLENGE_CONFIRM_RESPONSE, new ChallengeConfirmedResponse { ChallengeId = id });

    /// <summary>Returns whether both players can play the match, and ends the challenge if not.</summary>
    bool IsPossible(Challenge challenge)
    {
        foreach (var player in challenge.Players)
        {
            string? obstacle = server.Matches.IsTaken(player)
                ? ChallengeRejectType.PLAYER_IS_PLAYING : server.Matches.FindObstacle(player, challenge.Venue);
            if (obstacle == null) continue;
            End(challenge, obstacle, player, ChallengeRejectType.VALIDATION_MYSELF);
            return false;
        }
        return true;
    }

    /// <summary>
    /// Declines a challenge. For a match that the challenger has set up, their client gets the name of the player who declined,
    /// and withdraws the invitation itself when nobody is left.
    /// </summary>
    void Refuse(Session session, Challenge challenge)
    {
        if (challenge.Type != ChallengeMessage.CUSTOM || session == challenge.Challenger)
        {
            Leave(session, challenge);
            return;
        }
        open.Remove(challenge);
        Tell(session, challenge.Id, ChallengeRejectType.WITHDRAWN);
        challenge.Challenger.Respond(ExtensionRequestTypes.CHALLENGE_PLAYER_REJECT_RESPONSE,
            new ChallengePlayerRejectResponse { ChallengeId = challenge.Id, UserId = $"{session.Account!.Id}" });
    }

    void Leave(Session session, Challenge challenge) => End(
        challenge, session == challenge.Challenger ? ChallengeRejectType.WITHDRAWN : ChallengeRejectType.PLAYER_REJECT, session);

    /// <param name="cause">The player because of whom the challenge ends, if there is one.</param>
    /// <param name="toCause">The reason that this player gets instead.</param>
    void End(Challenge challenge, string reason, Session? cause = null, string toCause = ChallengeRejectType.WITHDRAWN)
    {
        open.Remove(challenge);
        foreach (var player in challenge.Players) Tell(player, challenge.Id, player == cause ? toCause : reason);
    }

    static void Tell(Session session, string id, string reason) => session.Respond(
        ExtensionRequestTypes.CHALLENGE_REJECTED_RESPONSE, new ChallengeRejectedResponse { ChallengeId = id, Reason = reason });

    /// <summary>
    /// Finds a challenge of the player. Its id comes from a client, so it is only unique between the two players.
    /// </summary>
    Challenge? Find(Session session, string id) => FindAll(session).FirstOrDefault(challenge => challenge.Id == id);

    Challenge[] FindAll(Session session) => [.. open.Where(challenge => challenge.Players.Contains(session))];

    (MatchDto? Match, Account? Rival) FindLastMatch(Session session)
    {
        string me = $"{session.Account!.Id}";
        var match = server.MatchRecords.Find([.. server.MatchRecords.ListOf(session.Zone, [me]).Take(1)]).SingleOrDefault();
        return (match, match?.playerIds.Find(id => id != me) is { } rival ? server.Accounts.FindMeant(rival, "") : null);
    }

    /// <summary>Returns the session of a player if they are in the given zone.</summary>
    Session? FindHere(Account player, string zone) =>
        server.FindSession(player.Id) is { } session && session.Zone == zone ? session : null;

    bool IsBlocked(Session one, Session other) =>
        relationships.IsBlocked(one.Account!.Id, other.Account!.Id) || relationships.IsBlocked(other.Account.Id, one.Account.Id);

    bool IsAtTable(Session session) =>
        session.Room != null || session.Status == PlayerStatusDto.OFFLINE_MATCH || server.Matches.IsTaken(session);
}
