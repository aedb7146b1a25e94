using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.CARDS_SEEN_REQUEST"/>.</summary>
public sealed class CardsSeenRequest
{
    /// <summary>The checkout ids of new cards that the player has looked at.</summary>
    [SfsConvert("A")] public List<string> Cards { get; set; } = [];
}
