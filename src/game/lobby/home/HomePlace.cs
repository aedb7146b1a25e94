using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Something that the lobby has a place for besides playing. It is seen from the moment that a subsystem brings it:
/// <c>services.Get&lt;HomeMenu&gt;().Add(HomePlace.Shop, …)</c>.
/// </summary>
/// <param name="isFor">Whom it is for; everybody without it.</param>
public sealed class HomePlace(string icon, Func<string> text, Func<SessionPlayer, bool>? isFor = null)
{
    /// <summary>The way to a table, for every screen that leads there.</summary>
    public static readonly HomePlace Play = new(Icons.Play, () => Trans.HomeButtons.PLAY);

    // At the player's own card.
    public static readonly HomePlace Profile = new(Icons.User, () => Trans.UserProfile.SEE_PROFILE);
    public static readonly HomePlace Avatar = new(Icons.Edit, () => Trans.HomeButtons.AVATAROMETER);
    public static readonly HomePlace Vip = new(Icons.Crown, () => "VIP");
    public static readonly HomePlace Bonus = new(Icons.Gift, () => Trans.DailyCoins.DAILY_PRIZE, player => !player.IamGuest());

    public static readonly HomePlace FreeCoins = new(Icons.CoinPlus, () => Trans.Slots.free_coins, player => !player.IamGuest());

    /// <summary>Naming oneself, logging in, or securing the account that one has.</summary>
    public static readonly HomePlace Account = new(
        Icons.Lock, () => Trans.Login.live_confirm_account_button, player => !player.HasFullAccount);

    // On the left: what one buys, wins and collects.
    public static readonly HomePlace Shop = new(Icons.Cart, () => Trans.HomeButtons.SHOP);
    public static readonly HomePlace Slots = new(Icons.Slots, () => Trans.HomeButtons.SLOTS, player => !player.IamGuest());
    public static readonly HomePlace MiniSlots = new(
        Icons.Lever, () => Trans.HomeButtons.MINI_SLOTS, player => !player.IamAnyKindGuest());
    public static readonly HomePlace Collectibles = new(
        Icons.Cards, () => Trans.HomeButtons.COLLECTIBLES, player => !player.IamAnyKindGuest());
    public static readonly HomePlace MoreGames = new(Icons.Swap, () => Trans.HomeButtons.MORE_GAMES);

    // On the right: the others.
    public static readonly HomePlace Friends = new(Icons.Friends, () => Trans.UserProfile.FRIENDS);
    public static readonly HomePlace Chat = new(Icons.Chat, () => Trans.UserProfile.CHAT);
    public static readonly HomePlace Ranking = new(Icons.Ranking, () => Trans.HomeButtons.RANKING);
    public static readonly HomePlace History = new(Icons.History, () => Trans.HomeButtons.HISTORY);

    // Behind the live counters.
    public static readonly HomePlace PlayersOnline = new(Icons.Online, () => Trans.UserProfile.CURRENTLY_ONLINE);
    public static readonly HomePlace LiveMatches = new(Icons.Play, () => Trans.MatchesList.CURRENT_MATCHES);

    // In the corner.
    public static readonly HomePlace Settings = new(Icons.Settings, () => Trans.Settings.SETTINGS);
    public static readonly HomePlace Rules = new(Icons.Info, () => Trans.Rules.title);

    public static readonly IReadOnlyList<HomePlace> Left = [Shop, MiniSlots, Slots, Collectibles, MoreGames];
    public static readonly IReadOnlyList<HomePlace> Right = [Friends, Chat, Ranking, History];

    public static readonly IReadOnlyList<HomePlace> All =
        [Profile, Avatar, Vip, Bonus, FreeCoins, Account, .. Left, .. Right, PlayersOnline, LiveMatches, Settings, Rules];

    public string Icon => icon;
    public Func<string> Text => text;

    public bool IsFor(SessionPlayer? player) => isFor == null || player == null || isFor(player);
}
