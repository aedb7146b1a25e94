using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Players;

/// <summary>
/// A person, as he is now: whoever keeps him sees his new name, too. Outside a match he is known by his id, and
/// <see cref="Is"/> tells whether somebody is the same.
/// </summary>
/// <param name="zone">The game kind whose points count.</param>
public class Player(PlayerDto record, string zone)
{
    PlayerDto record = record;

    /// <summary>Something that others see of him has changed.</summary>
    public Signal Changed { get; } = new();

    protected PlayerDto Record => record;
    protected string Zone => zone;

    /// <summary>
    /// His name in messages, by which a match tells its seats and the owners of actions apart: nobody changes it at a table.
    /// What he is called on the screen, <c>ShownName</c> says.
    /// </summary>
    public string Username => record.username;
    public string UserId => record.userId;

    /// <summary>The account is gone, and of the player only his id is left.</summary>
    public bool IsGone => record.userId == record.username && record.zoneAlias.Length == 0;

    public AvatarProxy Avatar => new(record.avatar);

    /// <summary>The game kind that he plays himself.</summary>
    public string ZoneAlias => record.zoneAlias;

    /// <summary>He is online, but plays another game kind.</summary>
    public bool IsInOtherGame => PlayerStatus.IsOnline() && ZoneAlias.Length > 0 && ZoneAlias != zone;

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

    /// <summary>Whether a name is his, or was before he named himself.</summary>
    public bool IsCalled(string username) => record.IsCalled(username);

    /// <summary>Whether both are one person. Those without an id, such as who sits at a table of this device, have a name.</summary>
    public bool Is(Player? other) =>
        other != null && UserId == other.UserId && (UserId.Length > 0 || Username == other.Username);

    /// <summary>The server has told of him anew.</summary>
    public void Update(PlayerDto newer)
    {
        record = newer;
        Changed.Send();
    }

    long PointsIn(string zoneAlias) => record.scores.Find(score => score.zoneAlias == zoneAlias)?.amount ?? 0;
}
