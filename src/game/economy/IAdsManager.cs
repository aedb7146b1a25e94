using Zorvanta.Contract.Economy;

namespace Zorvanta.Game.Economy;

/// <summary>The only part of the game that deals with advertisers.</summary>
public interface IAdsManager
{
    /// <summary>What the server has last reported about the player.</summary>
    UserAdsInfo? UserAdsInfo { get; }

    void DefineUserAdsInfo(UserAdsInfo userAdsInfo);

    /// <summary>Shows an advertisement, if there is one.</summary>
    /// <param name="shown">Called when the player has seen it.</param>
    void Show(Action shown);

    /// <summary>Shows a video for which the player gets coins.</summary>
    /// <param name="shown">Called when the player has seen it.</param>
    /// <param name="failed">Called when there is none.</param>
    void ShowRewarded(Action shown, Action failed);
}
