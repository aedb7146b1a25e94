using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Gifts;

/// <summary>Requests the player's gifts from the server after the log-in, and opens them in the lobby.</summary>
public sealed class UserGiftRequestManager(
    ISession session, ISmartfoxServerMediator server, ISerializer serializer, HomeMenu menu, HomeGreetings greetings,
    GiftPanels panels)
{
    /// <summary>The id of a player whose free spins have been opened, but not shown yet.</summary>
    string? winner;

    public void RequestPendingGifts()
    {
        if (session.Player is { Level: >= GiftType.MINISLOTS_FREE_SPIN_LEVEL } player && FindFreeSpins(player) == null)
            server.RequestUserGift(new() { GiftName = GiftType.MINISLOTS_FREE_SPIN });
    }

    /// <summary>Shows the gift that has been opened. If there is none, it opens a pending one.</summary>
    /// <returns>Whether a gift is shown.</returns>
    internal bool Greet()
    {
        // Without the mini slots, the player can't use free spins, so the gift stays unopened.
        if (session.Player is not { } player || !menu.Has(HomePlace.MiniSlots)) return false;
        if (winner == player.UserId)
        {
            winner = null;
            panels.ShowFreeSpins();
            return true;
        }
        // The player may have reached the level for the gift since they logged in.
        if (FindFreeSpins(player) is not { } gift) RequestPendingGifts();
        else if (gift.IsPending()) server.RequestOpenUserGift(new() { GiftId = gift.id });
        return false;
    }

    /// <summary>Stores a new gift. It is shown now if the player is in the lobby, or else when they return.</summary>
    internal void Keep(UserGiftsResponse answer)
    {
        Save(answer);
        if (answer.GiftId.Length > 0) greetings.GreetAgain(Greeting.Gift);
    }

    internal void Save(UserGiftsResponse answer)
    {
        if (session.Player is { } player) player.Gifts = serializer.Deserialize<List<UserGift>>(answer.UserGifts);
    }

    internal void Open(UserGiftsResponse answer)
    {
        Save(answer);
        if (answer is not { GiftId.Length: > 0, GiftName: GiftType.MINISLOTS_FREE_SPIN }) return;
        winner = session.Player?.UserId;
        server.RequestMiniSlotUserAndSharedStatus();
        greetings.GreetAgain(Greeting.Gift);
    }

    static UserGift? FindFreeSpins(SessionPlayer player) =>
        player.Gifts.Find(gift => gift.name == GiftType.MINISLOTS_FREE_SPIN);
}
