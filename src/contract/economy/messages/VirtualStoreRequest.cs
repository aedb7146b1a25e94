using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of the request <see cref="ExtensionRequestTypes.VIRTUAL_STORE"/>.</summary>
public sealed class VirtualStoreRequest
{
    /// <summary>The fingerprint of the prices that the game has: without others there is no answer.</summary>
    [SfsConvert("v")] public string Known { get; set; } = "";
}
