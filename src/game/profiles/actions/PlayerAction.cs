using Zorvanta.Game.Players;

namespace Zorvanta.Game.Profiles;

/// <summary>Something that the player can do with another player.</summary>
/// <param name="Text">The caption of its button, which may depend on the player.</param>
public sealed record PlayerAction(string Icon, Func<Player, string> Text, Action<Player> Run)
{
    /// <summary>Whether this player has the button at all.</summary>
    public Func<Player, bool> IsPossible { get; init; } = static _ => true;

    /// <summary>Whether the button can be pressed now.</summary>
    public Func<Player, bool> IsEnabled { get; init; } = static _ => true;

    /// <summary>Whether it is offered in lists of players. On profiles, the others are behind a button for more.</summary>
    public bool IsInLists { get; init; } = true;

    public bool IsOnProfile { get; init; } = true;

    /// <summary>Whether it is possible with a blocked player.</summary>
    public bool IsForBlocked { get; init; }

    /// <summary>Whether it is possible during a match.</summary>
    public bool IsAtTable { get; init; }
}
