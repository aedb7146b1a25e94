using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Challenges;

/// <summary>The open challenges that the player has sent or received.</summary>
public sealed class ChallengeManager(
    ISession session, ISmartfoxServerMediator server, PlayerInfoProvider players, ApplicationConfiguration appConfig,
    MatchConfigurationFactory configurations, Settings settings, ISceneController sceneController, MatchManager matches)
{
    readonly List<Challenge> pending = [];

    /// <summary>The ids of received challenges that wait for the data of their players.</summary>
    readonly HashSet<string> arriving = [];

    /// <summary>Sent when the player is challenged.</summary>
    public Signal<Challenge> Received { get; } = new();

    /// <summary>Sent when the players have agreed. The server then starts the match.</summary>
    public Signal<Challenge> Confirmed { get; } = new();

    /// <summary>
    /// Sent when a challenge ends without a match, with one of the reasons of <see cref="ChallengeRejectType"/>.
    /// </summary>
    public Signal<(Challenge Challenge, string Reason)> Rejected { get; } = new();

    /// <summary>Sent with the id of a player who refuses while others are still invited.</summary>
    public Signal<(Challenge Challenge, string UserId)> Refused { get; } = new();

    /// <summary>Sent when the last opponent wants a rematch.</summary>
    public Signal RematchWanted { get; } = new();

    /// <summary>Sent with the id of a player who doesn't want a rematch.</summary>
    public Signal<string> RematchRefused { get; } = new();

    /// <summary>The oldest received challenge that the player hasn't answered. Rematches don't count.</summary>
    public Challenge? NextReceived => pending.Find(challenge => challenge is { IsMine: false, IsRematch: false });

    /// <summary>Whether a player can be challenged. They must be online in the same zone and not blocked.</summary>
    public bool CanPlayerBeChallenged(Player player) =>
        session.Player is { } me && player.PlayerStatus.IsOnline() && !player.IsInOtherGame && !player.Is(me)
        && !me.IsBlocked(player.UserId);

    /// <summary>
    /// Challenges a player and rejects the other open challenges, because a player can only wait for one match at a time. A
    /// challenge from the same player stays open, and the server matches the two.
    /// </summary>
    public Challenge ChallengePlayer(Player player, Venue venue)
    {
        foreach (var other in pending.ToArray())
            if (other.IsMine || !other.Opponent.Is(player)) Reject(other);
        var match = new MatchConfiguration(appConfig.GetDefaultGameModeA()!, appConfig.GetDefaultPlayersMode());
        var challenge = Create(ChallengeMessage.DEFAULT, [player], venue, match);
        server.RequestChallengePlayer(Describe<ChallengePlayerRequest>(challenge));
        return challenge;
    }

    /// <summary>Invites others to a match with modes that the player has chosen. Other challenges stay open.</summary>
    public Challenge ChallengeCustom(
        IReadOnlyList<Player?> others, Venue venue, MatchConfiguration match, bool allowReplacePlayers)
    {
        var challenge = Create(ChallengeMessage.CUSTOM, others, venue, match, allowReplacePlayers);
        server.RequestChallengeCustom(Describe<ChallengePlayerRequest>(challenge));
        return challenge;
    }

    /// <summary>Asks the last opponent for a rematch, or accepts theirs.</summary>
    public void ChallengeRematch(AbstractMatch match, Player opponent)
    {
        var challenge = new Challenge(match.Id, ChallengeMessage.REMATCH, [opponent], match.Venue!,
            new(match.TypeModeA!, match.PlayersMode), IsMine: true);
        if (!IsRematchWanted(match)) pending.Add(challenge);
        var request = Describe<ChallengeRematchRequest>(challenge);
        request.MatchId = match.Id;
        server.RequestChallengeRematch(request);
    }

    /// <summary>Whether the opponent has already asked for a rematch.</summary>
    public bool IsRematchWanted(AbstractMatch match) =>
        pending.Exists(challenge => challenge.IsRematch && challenge.Id == match.Id);

    /// <summary>Notifies the last opponent that the player leaves, so that they don't wait for a rematch.</summary>
    public void LeaveMatch(AbstractMatch match)
    {
        pending.RemoveAll(challenge => challenge.IsRematch);
        server.RequestNotAcceptRematch(new() { PlayerNames = [.. match.Players.Select(player => player.Username)] });
    }

    /// <summary>Accepts a challenge. It stays open until the server starts the match.</summary>
    public void Confirm(Challenge challenge) => server.RequestChallengeConfirm(new() { Id = challenge.Id });

    /// <summary>Refuses a received challenge, or withdraws the player's own.</summary>
    public void Reject(Challenge challenge)
    {
        if (pending.Remove(challenge)) Reject(challenge.Id);
    }

    /// <summary>Removes all challenges after a log-out or a lost connection. The server notifies the other players.</summary>
    public void ClearAllChallenges()
    {
        pending.Clear();
        arriving.Clear();
    }

    internal void Receive(ChallengePlayerResponse message)
    {
        if (session.Player is not { } me) return;
        if (server.IamPlayingOnlineMatch())
        {
            Reject(message.Id);
            return;
        }
        arriving.Add(message.Id);
        // The request has to outlive the scene, which may be changing.
        if (message.PlayerIds.Count > 0)
            players.RequestPlayerInfoList([.. message.PlayerIds.Where(IsOther)], Take, isLasting: true);
        else players.RequestPlayerInfoByUsernames([.. message.PlayerNames.Where(IsOther)], Take, isLasting: true);

        bool IsOther(string idOrName) => idOrName.Length > 0 && idOrName != me.UserId && idOrName != me.Username;

        void Take(IReadOnlyList<Player> found)
        {
            // The challenge has ended before the data of its players arrived.
            if (!arriving.Remove(message.Id)) return;
            if (found.Count > 0 && appConfig.VenueConfiguration.Find(message.Venue) is { } venue
                && configurations.Create(message.GameModes) is { } match)
            {
                var challenge = new Challenge(message.Id, message.Type, found, venue, match, IsMine: false);
                if (IsWelcome(challenge, found))
                {
                    Add(challenge);
                    return;
                }
            }
            Reject(message.Id);
        }
    }

    internal void ConfirmByServer(string id)
    {
        if (pending.Find(challenge => challenge.Id == id) is not { } confirmed) return;
        // The server ends all other challenges of the player.
        ClearAllChallenges();
        Confirmed.Send(confirmed);
    }

    internal void RejectByServer(ChallengeRejectedResponse message)
    {
        arriving.Remove(message.ChallengeId);
        if (pending.Find(challenge => challenge.Id == message.ChallengeId) is not { } rejected) return;
        pending.Remove(rejected);
        if (rejected.IsRematch) RefuseRematch(rejected.Opponent.UserId);
        Rejected.Send((rejected, message.Reason));
    }

    internal void RefuseByServer(ChallengePlayerRejectResponse message)
    {
        if (pending.Find(challenge => challenge.Id == message.ChallengeId) is { } challenge)
            Refused.Send((challenge, message.UserId));
    }

    internal void RefuseRematch(string userId) => RematchRefused.Send(userId);

    void Add(Challenge challenge)
    {
        // If both players asked for a rematch at the same time, the player's own request is already here.
        if (pending.Exists(known => known.Id == challenge.Id)) return;
        pending.Add(challenge);
        if (challenge.IsRematch) RematchWanted.Send();
        else Received.Send(challenge);
    }

    Challenge Create(
        string type, IReadOnlyList<Player?> others, Venue venue, MatchConfiguration match, bool allowReplacePlayers = false)
    {
        var challenge = new Challenge($"{Guid.NewGuid()}", type, others, venue, match, IsMine: true)
        {
            AllowReplacePlayers = allowReplacePlayers,
        };
        pending.Add(challenge);
        return challenge;
    }

    T Describe<T>(Challenge challenge) where T : ChallengePlayerRequest, new() => new()
    {
        Id = challenge.Id,
        PlayerNames = [session.Player!.Username, .. challenge.Others.Select(player => player?.Username ?? "")],
        PlayerIds = [session.Player.UserId, .. challenge.Others.Select(player => player?.UserId ?? "")],
        Venue = challenge.Venue.Name,
        GameModes = [.. challenge.Match.Options.Select(option => option.Name)],
        AllowReplacePlayers = challenge.AllowReplacePlayers,
        Type = challenge.Type,
    };

    void Reject(string id) => server.RequestChallengeReject(new() { Id = id });

    /// <summary>Whether the player's settings allow the challenge. Blocked players can't send any.</summary>
    bool IsWelcome(Challenge challenge, IReadOnlyList<Player> others)
    {
        var me = session.Player!;
        if (others.Any(other => me.IsBlocked(other.UserId))) return false;
        if (challenge.IsRematch)
            return sceneController.IsCurrentScene(MatchScenes.Match) && matches.Match?.Id == challenge.Id;
        return settings.Challenge switch
        {
            SettingsType.CHALLENGE_DISABLE => false,
            SettingsType.CHALLENGE_FRIENDS_ONLY => others.All(other => me.IsFriend(other.UserId)),
            _ => true,
        };
    }
}
