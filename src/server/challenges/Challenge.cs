using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Challenges;

/// <summary>One player's wish to play another, as long as it is open.</summary>
sealed record Challenge(
    string Id, string Type, Venue Venue, string Mode, Session Challenger, Session Invitee, long Began)
{
    /// <summary>When both have asked, nobody plays for more than he has offered.</summary>
    public Venue Venue { get; set; } = Venue;

    /// <summary>Another connection after he has come from another game.</summary>
    public Session Invitee { get; set; } = Invitee;

    /// <summary>The account of an invitee who has accepted and is on his way from another game; 0 for none.</summary>
    public long Awaited { get; set; }

    /// <summary>When somebody was asked last.</summary>
    public long Began { get; set; } = Began;

    /// <summary>The game kind that they would play.</summary>
    public string Zone { get; } = Challenger.Zone;

    /// <summary>Both have asked for it.</summary>
    public bool IsAgreed => Awaited != 0;

    /// <summary>Whether the invitee knows of it.</summary>
    public bool IsOffered { get; set; }

    public IReadOnlyList<Session> Players => [Challenger, Invitee];

    public ChallengePlayerResponse ToMessage() => new()
    {
        Id = Id,
        PlayerNames = [.. Players.Select(player => player.Account!.Name)],
        PlayerIds = [.. Players.Select(player => $"{player.Account!.Id}")],
        Venue = Venue.Name,
        GameModes = [Mode, MatchRules.TwoPlayers],
        Type = Type,
        Zone = Zone,
        IsAgreed = IsAgreed,
    };
}
