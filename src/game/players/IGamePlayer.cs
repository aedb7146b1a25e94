namespace Zorvanta.Game.Players;

/// <summary>A seat of a match: a player, and who moves for it.</summary>
public interface IGamePlayer : IPlayer
{
    /// <summary>The name of the seat's cue; none when it is the one of this device's player.</summary>
    string? SecondaryDesign { get; set; }

    /// <summary>The person at this device.</summary>
    bool IsHuman();

    /// <summary>The computer, in a match on this device.</summary>
    bool IsCpu();

    /// <summary>A person at another device.</summary>
    bool IsOnlineUser();

    /// <summary>A person who left the match; another device plays for the seat.</summary>
    bool IsDisconnectedUser();

    /// <summary>A computer player that the server brought to the table.</summary>
    bool IsNpc();

    void SetAsCpu();
    void SetAsOnlineUser();
    void SetAsDisconnectedUser();
    void SetAsNpc();
}
