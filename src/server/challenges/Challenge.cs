using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Challenges;

/// <summary>One player's wish to play another, as long as it is open.</summary>
sealed record Challenge(
    string Id, string Type, Venue Venue, string Mode, Session Challenger, Session Invitee, long Began)
{
    /// <summary>When both have asked, nobody plays for more than he has offered.</summary>
    public Venue Venue { get; set; } = Venue;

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
    };
}
