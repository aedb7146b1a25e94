using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// Detects whether the stage looks different than in the last frame. Each frame it records everything that affects the picture
/// and compares it with the frame before. If nothing has changed, the stage needn't be drawn.
/// </summary>
public sealed class Look
{
    public static readonly SKRect Everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    static readonly ConcurrentDictionary<Type, FieldInfo[]?> FieldsByType = new();

    /// <summary>The area that each widget covered in the last frame, in drawing order.</summary>
    readonly List<SKRect> reaches = [];

    byte[] numbers = new byte[1 << 14];
    object?[] things = new object?[1 << 10];
    int numberCount, thingCount, lastNumberCount, lastThingCount, place;
    bool isOne;
    DisplayObject? subject;

    /// <summary>The area that the subject covers, now or in the last frame.</summary>
    SKRect reach = Everywhere;

    /// <summary>Whether anything has changed since the last drawing.</summary>
    public bool HasChanged { get; private set; } = true;

    /// <summary>The object that changed last, to find out why a screen is drawn all the time.</summary>
    public DisplayObject? LastChanged { get; private set; }

    /// <summary>The index of the first widget in drawing order that has changed since the last drawing.</summary>
    internal int FirstChanged { get; private set; }

    /// <summary>The area of the stage that has changed since the last drawing.</summary>
    internal SKRect Changed { get; private set; } = Everywhere;

    /// <summary>Reports a change that can't be detected by comparing values. The next frame is drawn.</summary>
    public void Change() => Change(place);

    internal void Change(int place)
    {
        (HasChanged, LastChanged, FirstChanged) = (true, subject, Math.Min(FirstChanged, place));
        Changed = Changed.IsEmpty ? reach : SKRect.Union(Changed, reach);
    }

    /// <summary>Records a number, or a struct of numbers without padding.</summary>
    public void Add<T>(T value) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value));
        if (numberCount + bytes.Length > numbers.Length) Array.Resize(ref numbers, 2 * numbers.Length);
        var noted = numbers.AsSpan(numberCount, bytes.Length);
        numberCount += bytes.Length;
        if (bytes.SequenceEqual(noted)) return;
        bytes.CopyTo(noted);
        Change();
    }

    /// <summary>Records an immutable object, such as a text or a picture.</summary>
    public void Add(object? thing)
    {
        if (thingCount == things.Length) Array.Resize(ref things, 2 * things.Length);
        ref object? noted = ref things[thingCount++];
        if (Equals(noted, thing)) return;
        noted = thing;
        Change();
    }

    /// <summary>
    /// Records a widget's own fields. If one of them is a mutable object, the widget counts as changed in each frame.
    /// </summary>
    internal void AddFields(Widget widget)
    {
        if (FieldsByType.GetOrAdd(widget.GetType(), FieldsOf) is not { } fields) Change();
        else foreach (var field in fields) Add(field.GetValue(widget));
    }

    internal void Add(DisplayObject item, Widget widget)
    {
        subject = item;
        try
        {
            if (!isOne) reach = ReachOf(item, widget);
            Add(widget);
            Add(item.Arranged);
            Add(item.ArrangedAlpha);
            Add(item.Layer);
            Add(widget.Width);
            Add(widget.Height);
            Add(widget.Pivot);
            Add(widget.Color);
            widget.Describe(this);
        }
        catch (Exception error)
        {
            widget.Fail(error);
        }
        reach = Everywhere;
        // Also records how much was recorded. Otherwise the values of the next widget could be taken for those of this one.
        Add((numberCount, thingCount));
        subject = null;
        if (!isOne && !widget.HasFailed) place++;
    }

    /// <summary>Records several widgets that are drawn as one.</summary>
    internal void AddAsOne(Action add)
    {
        isOne = true;
        add();
        isOne = false;
        place++;
    }

    /// <summary>The area that the widget covers now, combined with that of the widget at this index in the last frame.</summary>
    SKRect ReachOf(DisplayObject item, Widget widget)
    {
        var now = widget.Reach;
        if (now != Everywhere) now = item.Arranged.MapRect(now);
        while (place >= reaches.Count) reaches.Add(now);
        var before = reaches[place];
        reaches[place] = now;
        return SKRect.Union(before, now);
    }

    internal void Begin() => numberCount = thingCount = place = 0;

    internal void End()
    {
        if (numberCount != lastNumberCount || thingCount != lastThingCount) Change();
        if (thingCount < lastThingCount) Array.Clear(things, thingCount, lastThingCount - thingCount);
        (lastNumberCount, lastThingCount) = (numberCount, thingCount);
        place = int.MaxValue;
    }

    internal void BeginDrawing() => (HasChanged, FirstChanged, Changed) = (false, int.MaxValue, default);

    static FieldInfo[]? FieldsOf(Type widget)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var fields = new List<FieldInfo>();
        for (var type = widget; type != typeof(Widget); type = type.BaseType!) fields.AddRange(type.GetFields(own));
        return fields.All(field => IsValue(Nullable.GetUnderlyingType(field.FieldType) ?? field.FieldType)) ? [.. fields] : null;
    }

    // These types compare by value. Skia's objects are only tools, or never change.
    static bool IsValue(Type type) =>
        type.IsEnum || type.IsSubclassOf(typeof(SKObject)) || type.IsAssignableTo(typeof(IEquatable<>).MakeGenericType(type));
}
