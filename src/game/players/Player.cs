using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <param name="zone">The game kind whose points count.</param>
public class Player(PlayerDto record, string zone)
{
    protected PlayerDto Record => record;
    protected string Zone => zone;

    /// <summary>Players, seats and the owners of actions are told apart by this name.</summary>
    public string Username => record.username;
    public AvatarProxy Avatar => new(record.avatar);
    public string UserId => record.userId;
    public int Coins => record.coin.amount;

    /// <summary>In this game kind.</summary>
    public long Points => record.scores.Find(score => score.zoneAlias == zone)?.amount ?? 0;

    public int Level => LevelCalculator.CalculateLevel(Points);

    public bool IsVip() => record.vipStatus.IsEnable();
}
