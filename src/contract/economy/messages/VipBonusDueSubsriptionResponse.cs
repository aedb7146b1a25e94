using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.VIP_BONUS_DUE_SUBSCRIPTION_UPDATE"/>.</summary>
public sealed class VipBonusDueSubsriptionResponse
{
    [SfsConvert("A")] public int VipBonus { get; set; }
    [SfsConvert("B")] public bool IsVip { get; set; }
    [SfsConvert("C")] public bool IsPremium { get; set; }
}
