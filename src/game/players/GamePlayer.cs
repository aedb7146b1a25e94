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
    public const string REPLAY = "replay";
    public const string NPC = "cpn";

    PlayerDto player = new();
    string zone = "";
    string userType = HUMAN;

    public string Username => player.username;
    public string UserId => player.userId;
    public int Coins => player.coin.amount;
    public int Level => LevelCalculator.CalculateLevel(player.scores.Find(score => score.zoneAlias == zone)?.amount ?? 0);

    public bool IsVip() => player.vipStatus.IsEnable();

    /// <param name="zone">The game kind whose points count.</param>
    public void BindPlayer(PlayerDto player, string zone)
    {
        this.player = player;
        this.zone = zone;
    }

    public bool IsHuman() => userType == HUMAN;
    public bool IsCpu() => userType == CPU;
    public bool IsOnlineUser() => userType == ONLINE;
    public bool IsDisconnectedUser() => userType == DISCONNECT;
    public bool IsReplayUser() => userType == REPLAY;
    public bool IsNpc() => userType == NPC;

    public void SetAsHuman() => userType = HUMAN;
    public void SetAsCpu() => userType = CPU;
    public void SetAsOnlineUser() => userType = ONLINE;
    public void SetAsDisconnectedUser() => userType = DISCONNECT;
    public void SetAsReplayUser() => userType = REPLAY;
    public void SetAsNpc() => userType = NPC;
}
