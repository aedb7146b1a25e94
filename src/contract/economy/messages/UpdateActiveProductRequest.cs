using Zorvanta.Protocol;

namespace Zorvanta.Contract.Economy;

/// <summary>The body of <see cref="ExtensionRequestTypes.UPDATE_ACTIVE_PRODUCT_REQUEST"/>.</summary>
public sealed class UpdateActiveProductRequest
{
    [SfsConvert("A")] public List<string> SerializeProducts { get; set; } = [];
}
