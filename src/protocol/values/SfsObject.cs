using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Zorvanta.Protocol;

/// <summary>
/// A key-value object: what every message between the game and its server is made of. Entries keep the order in which
/// their keys were first set.
/// </summary>
public sealed class SfsObject : IEnumerable<KeyValuePair<string, SfsValue>>
{
    readonly OrderedDictionary<string, SfsValue> entries;

    public SfsObject() : this(0) { }

    internal SfsObject(int capacity) => entries = new(capacity);

    public int Count => entries.Count;

    public SfsValue this[string key]
    {
        get => entries.TryGetValue(key, out var value) ? value : throw new SfsException($"No value \"{key}\".");
        set => entries[key] = value;
    }

    public bool Has(string key) => entries.ContainsKey(key);

    /// <summary>The value of this key as exactly this type; a missing key or another type is an error.</summary>
    public T Get<T>(string key) where T : notnull
    {
        var value = this[key];
        return value.TryAs<T>(out var typed)
            ? typed
            : throw new SfsException($"\"{key}\": expected {typeof(T).Name}, found {value.TypeName}.");
    }

    /// <summary>False when the key is missing or holds another type.</summary>
    public bool TryGet<T>(string key, [NotNullWhen(true)] out T? value) where T : notnull
    {
        value = default;
        return entries.TryGetValue(key, out var found) && found.TryAs(out value);
    }

    public bool Remove(string key) => entries.Remove(key);

    public string ToJson() => SfsJson.Write(this);

    public static SfsObject FromJson(string json) => SfsJson.Read(json);

    public IEnumerator<KeyValuePair<string, SfsValue>> GetEnumerator() => entries.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => $"{Count} entries: {string.Join(", ", entries.Keys)}";
}
