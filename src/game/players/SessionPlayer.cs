using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>
/// The player at this device. What he pays and earns shows at once; the server books it too, and its record counts at the
/// next log-in.
/// </summary>
/// <param name="login">What the server told when he logged in; none for a player without a server.</param>
public sealed class SessionPlayer(PlayerDto record, string zone, LoginResult? login = null) : Player(record, zone)
{
    readonly LoginResult login = login ?? new();

    /// <summary>Logs in again; empty for guests, whom the server forgets with the connection.</summary>
    public string SessionToken
    {
        get => login.SessionToken;
        set => login.SessionToken = value;
    }

    public string Email
    {
        get => login.Email;
        set => login.Email = value;
    }

    /// <inheritdoc cref="LoginResult.FacebookBusinessToken"/>
    public string FacebookBusinessToken
    {
        get => login.FacebookBusinessToken;
        set => login.FacebookBusinessToken = value;
    }

    public IReadOnlyList<string> FriendsIds => login.FriendIds;
    public IReadOnlyList<string> BlockedIds => login.BlockedIds;

    /// <summary>How far he has climbed on the ladders of the bonuses, and whether this log-in brought one.</summary>
    public int LoginBonus => login.LoginBonus;
    public int VipBonus => login.VipBonus;
    public bool HasLoginBonus => login.HasLoginBonus;
    public bool HasVipBonus => login.HasVipBonus;

    /// <summary>What the server has booked for each, by the ladder that was his then.</summary>
    public int LoginBonusCoins { get; private set; } =
        BonusLadder.Of(record.vipStatus).CalculateLoginBonus(login?.LoginBonus ?? 0);

    /// <inheritdoc cref="LoginBonusCoins"/>
    public int VipBonusCoins { get; private set; } =
        BonusLadder.Of(record.vipStatus).CalculateVipBonus(login?.VipBonus ?? 0);

    /// <summary>Coins of bonuses that the player hasn't been shown yet. They are booked already.</summary>
    public int UnseenCoins => (HasLoginBonus ? LoginBonusCoins : 0) + (HasVipBonus ? VipBonusCoins : 0);

    /// <summary>Coins for the slot machines that he has or may take now; 0 when there are none.</summary>
    public int SlotsFreeCoins
    {
        get => login.CanGetSlotsFreeCoins ? login.NextSlotsFreeCoins : 0;
        set => (login.CanGetSlotsFreeCoins, login.NextSlotsFreeCoins) = (value > 0, value);
    }

    /// <summary>Matches that ended while he was away, and that he hasn't heard of yet.</summary>
    public List<MissedMatch> MissedMatches => login.MissedMatches;

    public UserRatings UserRatings => login.UserRatings;

    public List<UserGift> Gifts
    {
        get => login.UserGifts;
        set => login.UserGifts = value;
    }

    /// <summary>The player's own order of quick phrases; those that he hasn't ordered are not in it.</summary>
    public IReadOnlyList<PhraseDto> SortedPhrases { get; set; } = [];

    /// <summary>Has no account: nothing of him stays.</summary>
    public bool IamGuest() => SessionToken.Length == 0;

    /// <summary>Has an account, but hasn't named himself yet.</summary>
    public bool IamRegisteredGuest() => PlayerName.IsGuest(Username);

    public bool IamAnyKindGuest() => IamGuest() || IamRegisteredGuest();

    public bool HasPassword => login.HasPassword || Email.Length > 0;

    /// <summary>Can log in by more than the token that this device keeps.</summary>
    public bool CanComeBack => HasPassword || FacebookBusinessToken.Length > 0;

    /// <summary>Has told the server who they are, by an address or by their Facebook profile.</summary>
    public bool HasAnyCredentialsValidated() => FacebookBusinessToken.Length > 0
        || Email.Length > 0 && !Email.EndsWith(EmailAddress.PlaceholderDomain, StringComparison.OrdinalIgnoreCase);

    /// <summary>Has a name of their own, too: nothing is left to ask for.</summary>
    public bool HasFullAccount => !IamAnyKindGuest() && HasAnyCredentialsValidated();

    public bool IsFriend(string userId) => login.FriendIds.Contains(userId);

    public bool IsBlocked(string userId) => login.BlockedIds.Contains(userId);

    public void UpdateFriends(IEnumerable<string> ids)
    {
        login.FriendIds = [.. ids];
        Changed.Send();
    }

    public void BlockPlayer(string userId)
    {
        if (IsBlocked(userId)) return;
        login.BlockedIds.Add(userId);
        Changed.Send();
    }

    public void UnblockPlayer(string userId)
    {
        if (login.BlockedIds.Remove(userId)) Changed.Send();
    }

    public void ChangeLocation(string countryCode)
    {
        Record.location.countryCode = countryCode;
        Changed.Send();
    }

    public void UpdateAvatar(AvatarProxy avatar)
    {
        Record.avatar = avatar.Clone().AvatarDto;
        Changed.Send();
    }

    /// <summary>Plays with another cue.</summary>
    public void UpdateCue(string design)
    {
        if (Record.cue == design) return;
        Record.cue = design;
        Changed.Send();
    }

    /// <param name="status">One of the values of <see cref="PlayerStatusDto"/>.</param>
    public void UpdatePlayerStatus(string status)
    {
        Record.playerStatus.status = status;
        Changed.Send();
    }

    public void AddCoins(int amount)
    {
        if (amount == 0) return;
        Record.coin.amount += amount;
        Changed.Send();
    }

    public void SubstractCoins(int amount) => AddCoins(-amount);

    /// <summary>The player has seen what the day's log-in brought.</summary>
    public void TakeLoginBonus() => login.HasLoginBonus = false;

    /// <inheritdoc cref="TakeLoginBonus"/>
    public void TakeVipBonus() => login.HasVipBonus = false;

    /// <summary>What he hasn't taken of the days before stays among his coins.</summary>
    public void BeginDay(DayBeginsResponse day)
    {
        if (day.HasLoginBonus)
        {
            (login.LoginBonus, login.HasLoginBonus) = (day.LoginBonus, true);
            LoginBonusCoins = BonusLadder.Of(VipStatus).CalculateLoginBonus(day.LoginBonus);
        }
        SlotsFreeCoins = day.SlotsFreeCoins;
        if (day.HasVipBonus) ReceiveVipBonus(day.VipBonus);
        else Changed.Send();
    }

    /// <summary>A month begins, or he has become VIP while he plays.</summary>
    public void ReceiveVipBonus(int month)
    {
        (login.VipBonus, login.HasVipBonus) = (month, true);
        VipBonusCoins = BonusLadder.Of(VipStatus).CalculateVipBonus(month);
        Changed.Send();
    }

    /// <summary>Adds points in the game kind that is played here.</summary>
    public void IncreaseScore(long points) => IncreaseScore(Zone, points);

    public void IncreaseSlotsScore(long points) => IncreaseScore(ScoreDto.SLOTS_ZONE, points);

    /// <summary>The same player with a newer record of the server.</summary>
    public SessionPlayer With(PlayerDto newer) => new(newer, Zone, login)
    {
        SortedPhrases = SortedPhrases,
        LoginBonusCoins = LoginBonusCoins,
        VipBonusCoins = VipBonusCoins,
    };

    void IncreaseScore(string zone, long points)
    {
        if (points == 0) return;
        if (Record.scores.Find(score => score.zoneAlias == zone) is not { } score)
            Record.scores.Add(score = new() { zoneAlias = zone });
        score.amount += points;
        Changed.Send();
    }
}
