using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of the request <see cref="ExtensionRequestTypes.VIRTUAL_STORE"/>.</summary>
public sealed class VirtualStoreRequest
{
    /// <summary>
    /// The <see cref="ProductCatalogue.Fingerprint"/> of the client. The server answers only if its own differs.
    /// </summary>
    [SfsConvert("v")] public string Known { get; set; } = "";
}
