using Zorvanta.Contract.Slots;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Sends the requests of the mini slots to the server. Callbacks get null if the server refuses or doesn't answer in time.
/// </summary>
public sealed class MiniSlotsManager(ISmartfoxServerMediator server, MyTimer timer, MiniSlotsLogic logic)
{
    /// <summary>Shorter than the timeout of the connection, so that the player sees this error first.</summary>
    const int LongestMillis = 4000;

    readonly AwaitedAnswer<MiniSlotsUserAndSharedStatus> status = new(timer);
    readonly AwaitedAnswer<MiniSpinResult> spin = new(timer);
    readonly AwaitedAnswer<MiniBonusResult> bonus = new(timer);
    readonly AwaitedAnswer<MiniRedBonusResult> redBonus = new(timer);

    public void SyncMiniSlotsStatus(Action<MiniSlotsUserAndSharedStatus?> answered)
    {
        status.Await(LongestMillis, answered);
        server.RequestMiniSlotUserAndSharedStatus();
    }

    public void GetSpinValue(int bet, Action<MiniSpinResult?> answered)
    {
        spin.Await(LongestMillis, answered);
        server.RequestMiniSlotSpin(new() { Bet = bet });
    }

    public void GetBonusValue(Action<MiniBonusResult?> answered)
    {
        bonus.Await(LongestMillis, answered);
        server.RequestMiniSlotExchangeBonus();
    }

    public void GetRedBonusValue(Action<MiniRedBonusResult?> answered)
    {
        redBonus.Await(LongestMillis, answered);
        server.RequestMiniSlotExchangeRedBonus();
    }

    internal void AddUserAndSharedStatus(MiniSlotsUserAndSharedStatus answer)
    {
        logic.Take(answer);
        status.Settle(answer);
    }

    internal void AddSpinResult(MiniSpinResult? answer) => spin.Settle(answer);

    internal void AddBonusResult(MiniBonusResult? answer) => bonus.Settle(answer);

    internal void AddRedBonusResult(MiniRedBonusResult? answer) => redBonus.Settle(answer);
}
