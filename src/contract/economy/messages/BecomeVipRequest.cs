using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.BECOME_VIP_REQUEST"/>.</summary>
public sealed class BecomeVipRequest
{
    /// <summary>Whether the player also wants to be Premium.</summary>
    [SfsConvert("A")] public bool IsPremium { get; set; }
}
