/*
 * Wraps System.Text.Json with one set of options for both directions, so that public fields are
 * written and also read back.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Zorvanta.Protocol;

public sealed class Serializer : ISerializer
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string Serialize(object? obj) => JsonSerializer.Serialize(obj, Options);

    /// <summary>
    /// The text null is refused, so callers get no null.
    /// </summary>
    public T Deserialize<T>(string serializedData) =>
        JsonSerializer.Deserialize<T>(serializedData, Options) ?? throw new JsonException($"null is no {typeof(T).Name}");
}
