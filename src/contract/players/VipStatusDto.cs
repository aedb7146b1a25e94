namespace Zorvanta.Contract.Players;

public sealed class VipStatusDto
{
    public const string NONE_SUBSCRIPTION = "none";
    public const string IOS_VIP_SUBSCRIPTION = "ios_vip";

    public bool vipEnable { get; set; }
    public bool premiumEnable { get; set; }
    public string iosSubscription { get; set; } = NONE_SUBSCRIPTION;

    /// <summary>Whether the player is a VIP in any way. Premium players are VIPs, too.</summary>
    public bool IsEnable() => vipEnable || premiumEnable || iosSubscription == IOS_VIP_SUBSCRIPTION;

    public bool IsPremium() => premiumEnable && iosSubscription != IOS_VIP_SUBSCRIPTION;
}
