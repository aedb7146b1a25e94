using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Something that the lobby offers besides playing. Its button appears when a subsystem adds it:
/// <c>services.Get&lt;HomeMenu&gt;().Add(HomePlace.Shop, …)</c>.
/// </summary>
/// <param name="isFor">Whether the place is available to a player. Without it, it is available to all.</param>
public sealed class HomePlace(string icon, Func<string> text, Func<SessionPlayer, bool>? isFor = null)
{
    /// <summary>Leads to a match, from every screen that offers one.</summary>
    public static readonly HomePlace Play = new(Icons.Play, () => Trans.HomeButtons.PLAY);

    // On the player's card.
    public static readonly HomePlace Profile = new(Icons.User, () => Trans.UserProfile.SEE_PROFILE);
    public static readonly HomePlace Avatar = new(Icons.Edit, () => Trans.HomeButtons.AVATAROMETER);
    public static readonly HomePlace Vip = new(Icons.Crown, () => "VIP");
    public static readonly HomePlace Bonus = new(Icons.Gift, () => Trans.DailyCoins.DAILY_PRIZE, player => !player.IamGuest());

    public static readonly HomePlace FreeCoins = new(Icons.CoinPlus, () => Trans.Slots.free_coins, player => !player.IamGuest());

    /// <summary>Choosing a name, logging in, or adding an e-mail address and a password to the account.</summary>
    public static readonly HomePlace Account = new(
        Icons.Lock, () => Trans.Login.live_confirm_account_button, player => !player.HasFullAccount);

    // On the left: things to buy, win and collect.
    public static readonly HomePlace Shop = new(Icons.Cart, () => Trans.HomeButtons.SHOP);
    public static readonly HomePlace Slots = new(Icons.Slots, () => Trans.HomeButtons.SLOTS, player => !player.IamGuest());
    public static readonly HomePlace MiniSlots = new(
        Icons.Lever, () => Trans.HomeButtons.MINI_SLOTS, player => !player.IamAnyKindGuest());
    public static readonly HomePlace Collectibles = new(
        Icons.Cards, () => Trans.HomeButtons.COLLECTIBLES, player => !player.IamAnyKindGuest());
    public static readonly HomePlace MoreGames = new(Icons.Swap, () => Trans.HomeButtons.MORE_GAMES);

    // On the right: other players.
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
