using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Challenges;

/// <summary>An invitation to a match.</summary>
/// <param name="Id">For a rematch, this is the id of the match just played.</param>
/// <param name="Type">A constant of <see cref="ChallengeMessage"/>.</param>
/// <param name="Others">The other players, in the order of their turns. Null is a free seat.</param>
/// <param name="IsMine">Whether the player at this computer sent it.</param>
public sealed record Challenge(
    string Id, string Type, IReadOnlyList<Player?> Others, Venue Venue, MatchConfiguration Match, bool IsMine)
{
    /// <summary>The player who sent it, or the first invited one if this player sent it.</summary>
    public Player Opponent { get; } = Others.OfType<Player>().First();

    public bool IsRematch => Type == ChallengeMessage.REMATCH;

    /// <summary>Whether the player has seen the challenge. Only then are they notified of its end.</summary>
    public bool IsKnown { get; set; } = IsMine || Type == ChallengeMessage.REMATCH;

    /// <summary>Whether players from the waiting room replace those who refuse.</summary>
    public bool AllowReplacePlayers { get; init; }
}
