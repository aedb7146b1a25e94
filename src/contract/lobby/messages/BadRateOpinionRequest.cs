using Zorvanta.Protocol;

namespace Zorvanta.Contract.Lobby;

/// <summary>The body of <see cref="ExtensionRequestTypes.BAR_RATE_OPINION"/>.</summary>
public sealed class BadRateOpinionRequest
{
    [SfsConvert("A")] public string Reason { get; set; } = "";
}
