using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Gifts;

/// <summary>The gifts that the server keeps for the player: asked for when he logs in, and opened when he is home.</summary>
public sealed class UserGiftRequestManager(
    ISession session, ISmartfoxServerMediator server, ISerializer serializer, HomeMenu menu, HomeGreetings greetings,
    GiftPanels panels)
{
    /// <summary>The id of whoever has free spins and doesn't know it yet.</summary>
    string? winner;

    public void RequestPendingGifts()
    {
        if (session.Player is { Level: >= GiftType.MINISLOTS_FREE_SPIN_LEVEL } player && FindFreeSpins(player) == null)
            server.RequestUserGift(new() { GiftName = GiftType.MINISLOTS_FREE_SPIN });
    }

    /// <summary>Shows the gift that has been opened; with none, opens the one that waits.</summary>
    /// <returns>Whether there is something to see.</returns>
    internal bool Greet()
    {
        // Without the machine nobody could use the spins: then they wait.
        if (session.Player is not { } player || !menu.Has(HomePlace.MiniSlots)) return false;
        if (winner == player.UserId)
        {
            winner = null;
            panels.ShowFreeSpins();
            return true;
        }
        // He may have reached the gift's level since he came.
        if (FindFreeSpins(player) is not { } gift) RequestPendingGifts();
        else if (gift.IsPending()) server.RequestOpenUserGift(new() { GiftId = gift.id });
        return false;
    }

    /// <summary>Keeps a new gift for the next time that the player is home, or for now.</summary>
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
