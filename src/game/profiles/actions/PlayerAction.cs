using Zorvanta.Game.Players;

namespace Zorvanta.Game.Profiles;

/// <summary>Something that one can do with another player.</summary>
/// <param name="Text">What its button says, which may depend on the player.</param>
public sealed record PlayerAction(string Icon, Func<Player, string> Text, Action<Player> Run)
{
    /// <summary>Whether this player has its button at all.</summary>
    public Func<Player, bool> IsPossible { get; init; } = static _ => true;

    /// <summary>Whether its button can be pressed now.</summary>
    public Func<Player, bool> IsEnabled { get; init; } = static _ => true;

    /// <summary>Has its button beside players in lists; those on their profiles may be more.</summary>
    public bool IsInLists { get; init; } = true;

    public bool IsOnProfile { get; init; } = true;

    /// <summary>Can be done with somebody whom the player has blocked.</summary>
    public bool IsForBlocked { get; init; }

    /// <summary>Can be done during a match.</summary>
    public bool IsAtTable { get; init; }
}
