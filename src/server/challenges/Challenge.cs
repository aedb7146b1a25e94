using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Server.Matches;

namespace Zorvanta.Server.Challenges;

/// <summary>One player's wish to play another, as long as it is open.</summary>
sealed record Challenge(
    string Id, string Type, Venue Venue, string Mode, Session Challenger, Session Invitee, long Began)
{
    /// <summary>Whether the invitee knows of it.</summary>
    public bool IsOffered { get; set; }

    public IReadOnlyList<Session> Players => [Challenger, Invitee];

    public ChallengePlayerResponse ToMessage() => new()
    {
        Id = Id,
        PlayerNames = [.. Players.Select(player => player.User!.Name)],
        Venue = Venue.Name,
        GameModes = [Mode, MatchBook.PlayersMode],
        Type = Type,
    };
}
