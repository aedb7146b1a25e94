/*
 * Keeps the server's report about the current player, and answers requests for a rewarded video
 * with failure.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Economy;

/// <summary>The game has no advertiser, so no advertisement is ever shown.</summary>
public sealed class AdsManager(ISession session, MyTimer timer) : IAdsManager
{
    public UserAdsInfo? UserAdsInfo { get; private set; }

    public void DefineUserAdsInfo(UserAdsInfo userAdsInfo)
    {
        // A report for a different player is dropped, and the previous one stays.
        if (userAdsInfo.UserId == session.Player?.UserId) UserAdsInfo = userAdsInfo;
    }

    public void Show(Action shown) { }

    public void ShowRewarded(Action shown, Action failed) => timer.Defer(failed);
}
