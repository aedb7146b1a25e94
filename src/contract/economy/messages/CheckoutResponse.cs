using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.CHECKOUT_RESPONSE"/>.</summary>
public sealed class CheckoutResponse
{
    [SfsConvert("A")] public bool Result { get; set; }
    [SfsConvert("B")] public string PlayerData { get; set; } = "";
    [SfsConvert("C")] public string ProductsData { get; set; } = "";

    public bool IsCheckoutOk() => Result;
}
