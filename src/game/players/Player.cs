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
    public string UserId => record.userId;

    /// <summary>The account is gone, and of the player only his id is left.</summary>
    public bool IsGone => record.userId == record.username && record.zoneAlias.Length == 0;

    public AvatarProxy Avatar => new(record.avatar);

    /// <summary>The game kind that he plays himself.</summary>
    public string ZoneAlias => record.zoneAlias;

    public int Coins => record.coin.amount;

    /// <summary>The name of the cue that he plays with; empty is the one that everybody has.</summary>
    public string Cue => record.cue;

    /// <summary>Two letters; empty when it is not known.</summary>
    public string CountryCode => record.location.countryCode;

    public PlayerStatusDto PlayerStatus => record.playerStatus;
    public IReadOnlyList<RankingMedal> RankingMedals => record.rankingMedals;
    public VipStatusDto VipStatus => record.vipStatus;

    /// <summary>One of the values of <see cref="SexDto"/>.</summary>
    public string Sex => record.sex.sex;

    /// <summary>The points in this game kind.</summary>
    public long Points => PointsIn(zone);

    public int Level => LevelCalculator.CalculateLevel(Points);

    public long SlotsPoints => PointsIn(ScoreDto.SLOTS_ZONE);

    public bool IsVip() => VipStatus.IsEnable();

    public bool IsPremium() => VipStatus.IsPremium();

    long PointsIn(string zoneAlias) => record.scores.Find(score => score.zoneAlias == zoneAlias)?.amount ?? 0;
}
