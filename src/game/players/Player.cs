using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <param name="zone">The game kind whose points count.</param>
public class Player(PlayerDto record, string zone) : IPlayer
{
    protected PlayerDto Record => record;
    protected string Zone => zone;

    public string Username => record.username;
    public string UserId => record.userId;
    public int Coins => record.coin.amount;
    public int Level => LevelCalculator.CalculateLevel(record.scores.Find(score => score.zoneAlias == zone)?.amount ?? 0);

    public bool IsVip() => record.vipStatus.IsEnable();
}
