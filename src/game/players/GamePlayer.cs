using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>A seat of a match: a player, and who moves for it. A game adds what it counts for each player.</summary>
/// <param name="zone">The game kind whose points count.</param>
public class GamePlayer(PlayerDto record, string zone) : Player(record, zone)
{
    UserType userType;

    /// <summary>Who sits here, where the seat itself has only a number; none for all others.</summary>
    public Player? Person { get; set; }

    /// <summary>The name of the seat's cue; none when it is the one of this device's player.</summary>
    public string? SecondaryDesign { get; set; }

    /// <summary>The person at this device.</summary>
    public bool IsHuman() => userType == UserType.Human;

    /// <summary>The computer, in a match on this device.</summary>
    public bool IsCpu() => userType == UserType.Cpu;

    /// <summary>A person at another device.</summary>
    public bool IsOnlineUser() => userType == UserType.Online;

    /// <summary>A person who left the match; another device plays for the seat.</summary>
    public bool IsDisconnectedUser() => userType == UserType.Disconnected;

    /// <summary>A computer player that the server brought to the table.</summary>
    public bool IsNpc() => userType == UserType.Npc;

    public void SetAsCpu() => userType = UserType.Cpu;
    public void SetAsOnlineUser() => userType = UserType.Online;
    public void SetAsDisconnectedUser() => userType = UserType.Disconnected;
    public void SetAsNpc() => userType = UserType.Npc;

    enum UserType
    {
        Human,
        Cpu,
        Online,
        Disconnected,
        Npc,
    }
}
