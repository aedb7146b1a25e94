using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>
/// The base of a game's seat, which adds what the game counts for each player. It has a constructor without arguments.
/// </summary>
public class GamePlayer : IGamePlayer
{
    public const string HUMAN = "human";
    public const string CPU = "cpu";
    public const string ONLINE = "online";
    public const string DISCONNECT = "disconnect";
    public const string NPC = "cpn";

    Player player = new(new(), "");
    string userType = HUMAN;

    public string Username => player.Username;
    public string UserId => player.UserId;
    public int Coins => player.Coins;
    public int Level => player.Level;

    public string? SecondaryDesign { get; set; }

    public bool IsVip() => player.IsVip();

    /// <param name="zone">The game kind whose points count.</param>
    public void BindPlayer(PlayerDto record, string zone) => player = new Player(record, zone);

    public bool IsHuman() => userType == HUMAN;
    public bool IsCpu() => userType == CPU;
    public bool IsOnlineUser() => userType == ONLINE;
    public bool IsDisconnectedUser() => userType == DISCONNECT;
    public bool IsNpc() => userType == NPC;

    public void SetAsCpu() => userType = CPU;
    public void SetAsOnlineUser() => userType = ONLINE;
    public void SetAsDisconnectedUser() => userType = DISCONNECT;
    public void SetAsNpc() => userType = NPC;
}
