using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The body of the answers to <see cref="ExtensionRequestTypes.REQUEST_USER_GIFT"/> and
/// <see cref="ExtensionRequestTypes.OPEN_USER_GIFT"/>.
/// </summary>
public sealed class UserGiftsResponse
{
    /// <summary>The gift that was created or opened; empty if the request failed.</summary>
    [SfsConvert("giftId")] public string GiftId { get; set; } = "";

    [SfsConvert("giftName")] public string GiftName { get; set; } = "";

    /// <summary>All gifts of the player as they are now, as JSON.</summary>
    [SfsConvert("userGifts")] public string UserGifts { get; set; } = "[]";
}
