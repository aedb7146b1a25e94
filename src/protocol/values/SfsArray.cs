using System.Collections;

namespace Zorvanta.Protocol;

/// <summary>A list whose elements each have a type of their own.</summary>
public sealed class SfsArray : IReadOnlyList<SfsValue>
{
    readonly List<SfsValue> elements;

    public SfsArray() : this(0) { }

    internal SfsArray(int capacity) => elements = new(capacity);

    public int Count => elements.Count;

    public SfsValue this[int index] =>
        index < elements.Count ? elements[index] : throw new SfsException($"No element {index} in a list of {Count}.");

    /// <summary>The element as exactly this type; a missing element or another type is an error.</summary>
    public T Get<T>(int index) where T : notnull => this[index].As<T>();

    public void Add(SfsValue value) => elements.Add(value);

    public IEnumerator<SfsValue> GetEnumerator() => elements.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
