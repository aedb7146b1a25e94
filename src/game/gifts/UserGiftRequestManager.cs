using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// The gifts that the server keeps for the player. Free spins are requested at the log-in and opened in the lobby. Gifts for
/// invited friends are opened as soon as they arrive.
/// </summary>
public sealed class UserGiftRequestManager(
    ISession session, ISmartfoxServerMediator server, ISerializer serializer, HomeMenu menu, HomeGreetings greetings,
    GiftPanels panels)
{
    /// <summary>Gifts that have been opened, but not shown to the player yet.</summary>
    readonly List<UserGift> unseen = [];

    /// <summary>Sent when a gift for invited friends has been opened: see <see cref="TakeInvitationCoins"/>.</summary>
    public Signal InvitationsRewarded { get; } = new();

    public void RequestPendingGifts()
    {
        if (session.Player is { Level: >= GiftType.MINISLOTS_FREE_SPIN_LEVEL } player && FindFreeSpins(player) == null)
            server.RequestUserGift(new() { GiftName = GiftType.MINISLOTS_FREE_SPIN });
    }

    /// <summary>Returns the coins that the player has got for invited friends since the last call.</summary>
    public int TakeInvitationCoins() => Take(gift => GiftType.CoinsIn(gift.name) > 0).Sum(gift => GiftType.CoinsIn(gift.name));

    /// <summary>Shows the gift that has been opened. If there is none, it opens a pending one.</summary>
    /// <returns>Whether a gift is shown.</returns>
    internal bool Greet()
    {
        if (session.Player is not { } player) return false;
        if (TakeInvitationCoins() is > 0 and int coins)
        {
            panels.ShowInvitationCoins(coins);
            return true;
        }
        OpenInvitationGifts(player);
        // Without the mini slots, the player can't use free spins, so the gift stays unopened.
        if (!menu.Has(HomePlace.MiniSlots)) return false;
        if (Take(gift => gift.name == GiftType.MINISLOTS_FREE_SPIN).Count > 0)
        {
            panels.ShowFreeSpins();
            return true;
        }
        // The player may have reached the level for the gift since they logged in.
        if (FindFreeSpins(player) is not { } gift) RequestPendingGifts();
        else if (gift.IsPending()) Open(gift);
        return false;
    }

    /// <summary>Stores a new gift. It is shown now if the player is in the lobby, or else when they return.</summary>
    internal void Keep(UserGiftsResponse answer)
    {
        Save(answer);
        if (answer.GiftId.Length == 0 || session.Player is not { } player) return;
        if (GiftType.CoinsIn(answer.GiftName) > 0) OpenInvitationGifts(player);
        else greetings.GreetAgain(Greeting.Gift);
    }

    internal void Save(UserGiftsResponse answer)
    {
        if (session.Player is { } player) player.Gifts = serializer.Deserialize<List<UserGift>>(answer.UserGifts);
    }

    /// <summary>Handles the server's answer that a gift has been opened.</summary>
    internal void Open(UserGiftsResponse answer)
    {
        Save(answer);
        if (session.Player?.Gifts.Find(gift => gift.id == answer.GiftId) is not { } gift) return;
        unseen.Add(gift);
        if (gift.name == GiftType.MINISLOTS_FREE_SPIN)
        {
            server.RequestMiniSlotUserAndSharedStatus();
        }
        else
        {
            server.RequestSyncSessionPlayer();
            InvitationsRewarded.Send();
        }
        greetings.GreetAgain(Greeting.Gift);
    }

    static UserGift? FindFreeSpins(SessionPlayer player) =>
        player.Gifts.Find(gift => gift.name == GiftType.MINISLOTS_FREE_SPIN);

    void OpenInvitationGifts(SessionPlayer player)
    {
        foreach (var gift in player.Gifts)
            if (gift.IsPending() && GiftType.CoinsIn(gift.name) > 0) Open(gift);
    }

    void Open(UserGift gift) => server.RequestOpenUserGift(new() { GiftId = gift.id });

    /// <summary>
    /// Takes some of the current player's gifts out of <see cref="unseen"/>. Those of a previous player stay there.
    /// </summary>
    List<UserGift> Take(Func<UserGift, bool> isWanted)
    {
        var taken = unseen.FindAll(gift => gift.userId == session.Player?.UserId && isWanted(gift));
        unseen.RemoveAll(taken.Contains);
        return taken;
    }
}
