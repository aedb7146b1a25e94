using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>The body of <see cref="ExtensionRequestTypes.REQUEST_MATCH_STATUS"/>.</summary>
public sealed class SendStatusRequest
{
    [SfsConvert("s")] public string ResyncronizedUsername { get; set; } = "";
}
