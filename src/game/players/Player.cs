using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Players;

/// <summary>
/// A player with their current data. Updates change this object, so references to it always show the current name. Outside a
/// match, players are identified by id; use <see cref="Is"/> to compare them.
/// </summary>
/// <param name="zone">The game kind whose points are shown.</param>
public class Player(PlayerDto record, string zone)
{
    PlayerDto record = record;

    /// <summary>Sent when anything that other players can see has changed.</summary>
    public Signal Changed { get; } = new();

    protected PlayerDto Record => record;
    protected string Zone => zone;

    /// <summary>
    /// The player's name in messages. A match identifies its seats and the authors of actions by it, because nobody can change
    /// their name at a table. For the name on the screen, use <c>ShownName</c>.
    /// </summary>
    public string Username => record.username;
    public string UserId => record.userId;

    /// <summary>Whether the account no longer exists, so that only the player's id is known.</summary>
    public bool IsGone => record.userId == record.username && record.zoneAlias.Length == 0;

    public AvatarProxy Avatar => new(record.avatar);

    /// <summary>The game kind that the player has open.</summary>
    public string ZoneAlias => record.zoneAlias;

    /// <summary>Whether the player is online, but in another game kind.</summary>
    public bool IsInOtherGame => PlayerStatus.IsOnline() && ZoneAlias.Length > 0 && ZoneAlias != zone;

    public int Coins => record.coin.amount;

    /// <summary>The name of the player's cue; empty for the default one.</summary>
    public string Cue => record.cue;

    /// <summary>Two letters; empty if unknown.</summary>
    public string CountryCode => record.location.countryCode;

    public PlayerStatusDto PlayerStatus => record.playerStatus;
    public IReadOnlyList<RankingMedal> RankingMedals => record.rankingMedals;
    public VipStatusDto VipStatus => record.vipStatus;

    /// <summary>One of the values of <see cref="SexDto"/>.</summary>
    public string Sex => record.sex.sex;

    /// <summary>The player's points in this game kind.</summary>
    public long Points => PointsIn(zone);

    public int Level => LevelCalculator.CalculateLevel(Points);

    public long SlotsPoints => PointsIn(ScoreDto.SLOTS_ZONE);

    public bool IsVip() => VipStatus.IsEnable();

    public bool IsPremium() => VipStatus.IsPremium();

    /// <summary>Whether this is the player's name, or was before they chose one.</summary>
    public bool IsCalled(string username) => record.IsCalled(username);

    /// <summary>
    /// Whether both are the same player. Players without an id, such as those in an offline match, are compared by name.
    /// </summary>
    public bool Is(Player? other) =>
        other != null && UserId == other.UserId && (UserId.Length > 0 || Username == other.Username);

    /// <summary>Replaces the data with a newer record from the server.</summary>
    public void Update(PlayerDto newer)
    {
        record = newer;
        Changed.Send();
    }

    long PointsIn(string zoneAlias) => record.scores.Find(score => score.zoneAlias == zoneAlias)?.amount ?? 0;
}
