using Zorvanta.Protocol;

namespace Zorvanta.Contract.Connection;

/// <summary>The body of <see cref="ExtensionRequestTypes.SERVER_DATETIME_RESPONSE"/>.</summary>
public sealed class DatetimeResponse
{
    [SfsConvert("A")] public string Datetime { get; set; } = "";
}
