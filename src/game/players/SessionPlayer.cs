using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;

namespace Zorvanta.Game.Players;

/// <summary>
/// The player at this computer. Coins and points change here at once. The server counts them itself, and its numbers apply from
/// the next log-in.
/// </summary>
/// <param name="login">The server's answer to the log-in; null for a player without a server.</param>
public sealed class SessionPlayer(PlayerDto record, string zone, LoginResult? login = null) : Player(record, zone)
{
    readonly LoginResult login = login ?? new();

    /// <summary>The token for the next log-in. Empty for guests, whose data end with the connection.</summary>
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

    /// <summary>The steps that the player has reached on the bonus ladders, and whether there is a new bonus.</summary>
    public int LoginBonus => login.LoginBonus;
    public int VipBonus => login.VipBonus;
    public bool HasLoginBonus => login.HasLoginBonus;
    public bool HasVipBonus => login.HasVipBonus;

    /// <summary>
    /// The coins that the server has paid for the bonus. They depend on the player's VIP status at that time, not on the current
    /// one.
    /// </summary>
    public int LoginBonusCoins { get; private set; } =
        BonusLadder.Of(record.vipStatus).CalculateLoginBonus(login?.LoginBonus ?? 0);

    /// <inheritdoc cref="LoginBonusCoins"/>
    public int VipBonusCoins { get; private set; } =
        BonusLadder.Of(record.vipStatus).CalculateVipBonus(login?.VipBonus ?? 0);

    /// <summary>
    /// Coins from bonuses that the player hasn't been shown yet. They are already included in the player's coins.
    /// </summary>
    public int UnseenCoins => (HasLoginBonus ? LoginBonusCoins : 0) + (HasVipBonus ? VipBonusCoins : 0);

    /// <summary>The free coins for slot machines that the player has or can collect now; 0 if there are none.</summary>
    public int SlotsFreeCoins
    {
        get => login.CanGetSlotsFreeCoins ? login.NextSlotsFreeCoins : 0;
        set => (login.CanGetSlotsFreeCoins, login.NextSlotsFreeCoins) = (value > 0, value);
    }

    /// <summary>Matches that ended while the player was disconnected, and whose results they haven't seen yet.</summary>
    public List<MissedMatch> MissedMatches => login.MissedMatches;

    public UserRatings UserRatings => login.UserRatings;

    public List<UserGift> Gifts
    {
        get => login.UserGifts;
        set => login.UserGifts = value;
    }

    /// <summary>The phrases that the player has sorted, in their order. Phrases that they haven't sorted are missing.</summary>
    public IReadOnlyList<PhraseDto> SortedPhrases { get; set; } = [];

    /// <summary>Whether the player has no account, so that nothing about them is stored.</summary>
    public bool IamGuest() => SessionToken.Length == 0;

    /// <summary>Whether the player has an account but hasn't chosen a name yet.</summary>
    public bool IamRegisteredGuest() => PlayerName.IsGuest(Username);

    public bool IamAnyKindGuest() => IamGuest() || IamRegisteredGuest();

    public bool HasPassword => login.HasPassword || Email.Length > 0;

    /// <summary>Whether the player can log in without the token that is stored on this computer.</summary>
    public bool CanComeBack => HasPassword || FacebookBusinessToken.Length > 0;

    /// <summary>Whether the account has an e-mail address or a Facebook profile.</summary>
    public bool HasAnyCredentialsValidated() => FacebookBusinessToken.Length > 0
        || Email.Length > 0 && !Email.EndsWith(EmailAddress.PlaceholderDomain, StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the player also has a name of their own, so that the registration is complete.</summary>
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

    /// <summary>Marks the bonus as seen.</summary>
    public void TakeLoginBonus() => login.HasLoginBonus = false;

    /// <inheritdoc cref="TakeLoginBonus"/>
    public void TakeVipBonus() => login.HasVipBonus = false;

    /// <summary>
    /// Updates the bonuses for a new day. Coins from earlier bonuses remain, even if the player hasn't seen them.
    /// </summary>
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

    /// <summary>Updates the VIP bonus, because a new month has begun or the player has just become a VIP.</summary>
    public void ReceiveVipBonus(int month)
    {
        (login.VipBonus, login.HasVipBonus) = (month, true);
        VipBonusCoins = BonusLadder.Of(VipStatus).CalculateVipBonus(month);
        Changed.Send();
    }

    /// <summary>Adds points in the current game kind.</summary>
    public void IncreaseScore(long points) => IncreaseScore(Zone, points);

    public void IncreaseSlotsScore(long points) => IncreaseScore(ScoreDto.SLOTS_ZONE, points);

    /// <summary>Returns the same player with a newer record from the server.</summary>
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
