using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Challenges;

/// <summary>An invitation to a match.</summary>
/// <param name="Id">Of a rematch the id of the match that they have just played.</param>
/// <param name="Type">A constant of <see cref="ChallengeMessage"/>.</param>
/// <param name="Others">Who plays with the player at this device, in the order of their turns; a free seat has nobody.</param>
/// <param name="IsMine">The player at this device has sent it.</param>
public sealed record Challenge(
    string Id, string Type, IReadOnlyList<Player?> Others, Venue Venue, MatchConfiguration Match, bool IsMine)
{
    /// <summary>The one who has sent it, or the first who was invited.</summary>
    public Player Opponent { get; } = Others.OfType<Player>().First();

    public bool IsRematch => Type == ChallengeMessage.REMATCH;

    /// <summary>The player has heard of it: how it ends is worth a word.</summary>
    public bool IsKnown { get; set; } = IsMine || Type == ChallengeMessage.REMATCH;

    /// <summary>Whoever refuses may be replaced by somebody whom the player doesn't know.</summary>
    public bool AllowReplacePlayers { get; init; }
}
