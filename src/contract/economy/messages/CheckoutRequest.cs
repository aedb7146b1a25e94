using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHECKOUT_REQUEST"/>.</summary>
public sealed class CheckoutRequest
{
    [SfsConvert("a")] public List<string> ProductIds { get; set; } = [];
}
