using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.OPEN_USER_GIFT"/>.</summary>
public sealed class OpenUserGiftRequest
{
    [SfsConvert("A")] public string GiftId { get; set; } = "";
}
