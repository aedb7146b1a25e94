/*
 * Names the reported player and the reason; the body has no field for who sends the report.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.REPORT_PLAYER_REQUEST"/>.</summary>
public sealed class ReportPlayerRequest
{
    [SfsConvert("I")] public string ReportedId { get; set; } = "";
    [SfsConvert("R")] public string Reason { get; set; } = "";
}
