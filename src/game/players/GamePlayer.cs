using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>A seat in a match: a player, and who plays for the seat. Games derive from it to add their own score.</summary>
/// <param name="zone">The game kind whose points are shown.</param>
public class GamePlayer(PlayerDto record, string zone) : Player(record, zone)
{
    UserType userType;

    /// <summary>
    /// In an offline match, the logged-in player if this is their seat, because the seat itself has no id; null otherwise.
    /// </summary>
    public Player? Person { get; set; }

    /// <summary>The name of the seat's cue; null to use the cue of the player at this computer.</summary>
    public string? SecondaryDesign { get; set; }

    /// <summary>Whether a player at this computer plays for the seat.</summary>
    public bool IsHuman() => userType == UserType.Human;

    /// <summary>Whether the seat belongs to a computer opponent, in an offline match.</summary>
    public bool IsCpu() => userType == UserType.Cpu;

    /// <summary>Whether a player at another computer plays for the seat.</summary>
    public bool IsOnlineUser() => userType == UserType.Online;

    /// <summary>Whether the seat's player isn't connected, so that the server plays for the seat.</summary>
    public bool IsDisconnectedUser() => userType == UserType.Disconnected;

    /// <summary>Whether the seat belongs to a house player.</summary>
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
