using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.REQUEST_USER_GIFT"/>.</summary>
public sealed class RequestUserGiftRequest
{
    [SfsConvert("A")] public string GiftName { get; set; } = "";
    [SfsConvert("B")] public string Payload { get; set; } = "";
}
