using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Challenges;

/// <summary>An open challenge from one player to another.</summary>
sealed record Challenge(
    string Id, string Type, Venue Venue, string Mode, Session Challenger, Session Invitee, long Began)
{
    /// <summary>The venue to play at. When both players have challenged each other, it is the one with the lower stake.</summary>
    public Venue Venue { get; set; } = Venue;

    /// <summary>Whether the invitee has received the challenge.</summary>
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
