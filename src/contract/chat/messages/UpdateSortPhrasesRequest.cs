/*
 * Carries the phrases as one string, not as a list, so they must be serialized beforehand.
 */
using Zorvanta.Protocol;

namespace Zorvanta.Contract.Chat;

/// <summary>The body of <see cref="ExtensionRequestTypes.UPDATE_SORT_PHRASES_REQUEST"/>.</summary>
public sealed class UpdateSortPhrasesRequest
{
    [SfsConvert("A")] public string SerializePhrases { get; set; } = "";
}
