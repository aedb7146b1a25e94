/*
 * Maps message classes to key-value objects and back by reflection. WireProperties finds the
 * properties that carry a key and have a type listed in Readers, and caches them per class.
 * Serialize passes each property through ToWire and leaves out nulls; Deserialize looks up each
 * key, converts the value with the reader stored beside the property, checks the length limits and
 * sets the property. A type needs an entry in both Readers and ToWire to travel both ways.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Zorvanta.Protocol;

public sealed class SfsSerializer : ISfsSerializer
{
    /// <summary>Reads the types that a message property can have. If the result is null, the property keeps its value.</summary>
    static readonly Dictionary<Type, Func<SfsValue, object?>> Readers = new()
    {
        [typeof(bool)] = value => value.As<bool>(),
        [typeof(int)] = value => value.As<int>(),
        [typeof(long)] = value => value.As<long>(),
        [typeof(float)] = value => ToFloat(value.Content),
        [typeof(double)] = value => value.Content is int whole ? whole : value.As<double>(),
        [typeof(string)] = value => value.As<string>(),
        [typeof(List<bool>)] = (ToList<bool>),
        [typeof(List<int>)] = (ToList<int>),
        [typeof(List<long>)] = (ToList<long>),
        [typeof(List<float>)] = value => ToList<float>(value, element => element is int ? null : ToFloat(element)),
        [typeof(List<double>)] = (ToList<double>),
        [typeof(List<string>)] = value =>
            ToList<string>(value, element => element is SfsObject child ? child.ToJson() : element),
    };

    /// <summary>
    /// Static, so shared between serializers and threads. Under a race the list for a type may be
    /// built twice, with equal content.
    /// </summary>
    static readonly ConcurrentDictionary<Type, WireProperty[]> PropertiesByType = new();

    /// <summary>The length limit of received lists. Messages with a longer one are refused.</summary>
    public int LongestList { get; init; } = int.MaxValue;

    /// <summary>The length limit of received texts, in characters. Messages with a longer one are refused.</summary>
    public int LongestText { get; init; } = int.MaxValue;

    public SfsObject Serialize(object? target)
    {
        var result = new SfsObject();
        if (target == null) return result;
        foreach (var (key, property, _) in WireProperties(target.GetType()))
        {
            var value = ToWire(property.GetValue(target));
            // Left out rather than sent as null; the receiver's property then keeps what it holds.
            if (!value.IsNull) result[key] = value;
        }
        return result;
    }

    /// <summary>
    /// Changes the target in place, property by property, so those set before an exception keep
    /// their new values.
    /// </summary>
    public T Deserialize<T>(T target, SfsObject? sfsObject) where T : notnull
    {
        if (sfsObject == null) return target;
        foreach (var (key, property, read) in WireProperties(target.GetType()))
        {
            if (!sfsObject.Has(key) || sfsObject[key].IsNull) continue;
            try
            {
                // Null comes from ToFloat when the content is no number, for instance a text for a
                // float property.
                if (read(sfsObject[key]) is not { } value) continue;
                if (value is ICollection { Count: var count } && count > LongestList)
                    throw new SfsException($"{count} elements are too many.");
                if (value is string { Length: var letters } && letters > LongestText)
                    throw new SfsException($"{letters} letters are too many.");
                property.SetValue(target, value);
            }
            catch (SfsException error)
            {
                throw new SfsException($"{target.GetType().Name}.{property.Name} (\"{key}\"): {error.Message}", error);
            }
        }
        return target;
    }

    /// <summary>In declaration order, those of the class itself before those of its bases.</summary>
    static WireProperty[] WireProperties(Type type) => PropertiesByType.GetOrAdd(type, static type =>
    {
        var properties = new List<WireProperty>();
        for (var level = type; level != null; level = level.BaseType)
        {
            // GetProperties promises no order, so the metadata token sorts them.
            foreach (var property in level.GetProperties(
                BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly).OrderBy(p => p.MetadataToken))
            {
                // A property without a key, or with a type missing in Readers, is skipped
                // silently. The name check keeps the derived version when a base class has the
                // same property.
                if (property.GetCustomAttribute<SfsConvertAttribute>() is { } convert &&
                    Readers.TryGetValue(property.PropertyType, out var read) &&
                    properties.All(known => known.Property.Name != property.Name))
                {
                    properties.Add(new(convert.Alias, property, read));
                }
            }
        }
        return [.. properties];
    });

    /// <summary>
    /// Lists become typed arrays, and the binary form keeps them so; after a trip through JSON they
    /// arrive as an SfsArray instead.
    /// </summary>
    static SfsValue ToWire(object? value) => value switch
    {
        bool flag => flag,
        int number => number,
        long number => number,
        float number => number,
        double number => number,
        string text => text,
        List<bool> list => list.ToArray(),
        List<int> list => list.ToArray(),
        List<long> list => list.ToArray(),
        List<float> list => list.ToArray(),
        List<double> list => list.ToArray(),
        List<string> list => list.ToArray(),
        _ => default,
    };

    /// <summary>
    /// JSON text has no float, so a float property sent as 1.5 comes back as a double.
    /// </summary>
    static object? ToFloat(object? content) => content switch
    {
        float number => number,
        int number => (float)number,
        double number => (float)number,
        _ => null,
    };

    /// <summary>A typed array must have the right type. From a mixed list, elements of other types are left out.</summary>
    static List<T> ToList<T>(SfsValue value, Func<object?, object?> pick) where T : notnull =>
        value.TryAs<SfsArray>(out var mixed)
            ? mixed.Select(element => pick(element.Content)).OfType<T>().ToList()
            : [.. value.As<T[]>()];

    /// <summary>
    /// Elements aren't converted: for a list of doubles, a mixed list of 1.5 and 2 gives just 1.5,
    /// since 2 is an int.
    /// </summary>
    static List<T> ToList<T>(SfsValue value) where T : notnull => ToList<T>(value, element => element);

    sealed record WireProperty(string Key, PropertyInfo Property, Func<SfsValue, object?> Read);
}
