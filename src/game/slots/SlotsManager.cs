using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Sends the requests of the slot venues to the server. The slots lobby and each venue create their own instance, which ends with
/// the scene.
/// </summary>
public sealed class SlotsManager(ISmartfoxServerMediator server, MyTimer timer)
{
    const int LongestMillis = 10_000;

    readonly Dictionary<string, AwaitedAnswer<SlotsVenueStatusResponse>> statuses = new(StringComparer.OrdinalIgnoreCase);
    readonly AwaitedAnswer<SlotBonusResponse> bonus = new(timer);
    readonly AwaitedAnswer<SlotFreeCoinsResponse> freeCoins = new(timer);
    Action<SlotSpinResponse?>? spun;

    public static void BindTo(Context scene)
    {
        scene.Injector.Bind<SlotsManager>();
        scene.Messages.Bind(BET_ON_SUPERSLOTS_REQUEST, (SlotsManager slots, SlotSpinResponse answer) => slots.EndSpin(answer));
        scene.Messages.Bind(BET_ON_SUPERSLOTS_ERROR, (SlotsManager slots, SfsObject _) => slots.EndSpin(null));
        scene.Messages.Bind(SUPERSLOTS_STATUS, (SlotsManager slots, SlotsVenueStatusResponse answer) =>
            slots.statuses.GetValueOrDefault(answer.Venue)?.Settle(answer));
        scene.Messages.Bind(EXCHANGE_SUPERSLOTS_BONUS_REQUEST,
            (SlotsManager slots, SlotBonusResponse answer) => slots.bonus.Settle(answer));
        scene.Messages.Bind(EXCHANGE_SUPERSLOTS_BONUS_ERROR, (SlotsManager slots, SfsObject _) => slots.bonus.Settle(null));
        scene.Messages.Bind(GET_FREE_COINS_SUPERSLOTS_REQUEST,
            (SlotsManager slots, SlotFreeCoinsResponse answer) => slots.freeCoins.Settle(answer));
    }

    public void GetVenueStatus(string venue, Action<SlotsVenueStatusResponse?> answered)
    {
        if (!statuses.TryGetValue(venue, out var status)) statuses[venue] = status = new(timer);
        status.Await(LongestMillis, answered);
        server.RequestSlotsVenueStatus(new() { Venue = venue });
    }

    /// <summary>Requests the player's coins and their status in this venue from the server.</summary>
    public void Synchronize(string venue, SlotsUserStatus userStatus)
    {
        server.RequestSyncSessionPlayer();
        GetVenueStatus(venue, status =>
        {
            if (status != null) userStatus.Update(status);
        });
    }

    /// <param name="spun">
    /// Called with null when the server refuses. It is not called when the server doesn't answer, because the spin may have been
    /// booked.
    /// </param>
    public void Spin(string venue, int betPerLine, int lines, Action<SlotSpinResponse?> spun)
    {
        this.spun = spun;
        server.RequestSlotSpin(new() { Venue = venue, BetPerLine = betPerLine, Lines = lines });
    }

    /// <summary>Requests the prize of the card that the player has turned, after the bonus bar was full.</summary>
    public void GetBonusValue(string venue, Action<SlotBonusResponse?> answered)
    {
        bonus.Await(LongestMillis, answered);
        server.RequestSlotsBonus(new() { Venue = venue });
    }

    public void GetFreeCoins(Action<SlotFreeCoinsResponse?> answered)
    {
        freeCoins.Await(LongestMillis, answered);
        server.RequestSlotFreeCoins();
    }

    void EndSpin(SlotSpinResponse? answer)
    {
        var waiting = spun;
        spun = null;
        waiting?.Invoke(answer);
    }
}
