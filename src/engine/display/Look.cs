using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// All that decides what the stage looks like, noted in each frame and compared with the frame before: while nothing in it
/// changes, a new drawing would show the same pixels.
/// </summary>
public sealed class Look
{
    public static readonly SKRect Everywhere = new(-1e6f, -1e6f, 1e6f, 1e6f);

    static readonly ConcurrentDictionary<Type, FieldInfo[]?> FieldsByType = new();

    /// <summary>What each widget covered in the last frame, counted from the bottom.</summary>
    readonly List<SKRect> reaches = [];

    byte[] numbers = new byte[1 << 14];
    object?[] things = new object?[1 << 10];
    int numberCount, thingCount, lastNumberCount, lastThingCount, place;
    bool isOne;
    DisplayObject? subject;

    /// <summary>Where the subject is seen, now or in the frame before.</summary>
    SKRect reach = Everywhere;

    /// <summary>Whether anything has changed since the stage was last drawn.</summary>
    public bool HasChanged { get; private set; } = true;

    /// <summary>What changed last, for whoever wonders why a screen never rests.</summary>
    public DisplayObject? LastChanged { get; private set; }

    /// <summary>The lowest widget that has changed since then, counted from the bottom.</summary>
    internal int FirstChanged { get; private set; }

    /// <summary>The part of the stage that has changed since then.</summary>
    internal SKRect Changed { get; private set; } = Everywhere;

    /// <summary>For what can't tell whether it changes: the next frame is drawn.</summary>
    public void Change() => Change(place);

    internal void Change(int place)
    {
        (HasChanged, LastChanged, FirstChanged) = (true, subject, Math.Min(FirstChanged, place));
        Changed = Changed.IsEmpty ? reach : SKRect.Union(Changed, reach);
    }

    /// <summary>Notes a number, or a value made of numbers without gaps between them.</summary>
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

    /// <summary>Notes something that never looks different itself, such as a text or a picture.</summary>
    public void Add(object? thing)
    {
        if (thingCount == things.Length) Array.Resize(ref things, 2 * things.Length);
        ref object? noted = ref things[thingCount++];
        if (Equals(noted, thing)) return;
        noted = thing;
        Change();
    }

    /// <summary>Notes a widget's own fields. One that holds what may change unseen counts as changed in each frame.</summary>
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
        // Or else one that says less than before could pass for the next.
        Add((numberCount, thingCount));
        subject = null;
        if (!isOne && !widget.HasFailed) place++;
    }

    /// <summary>Notes many widgets that are drawn as one.</summary>
    internal void AddAsOne(Action add)
    {
        isOne = true;
        add();
        isOne = false;
        place++;
    }

    /// <summary>What the widget covers, and what the one in its place covered in the last frame.</summary>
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

    // Numbers, texts and records compare by what they hold; Skia's objects are tools, or made once.
    static bool IsValue(Type type) =>
        type.IsEnum || type.IsSubclassOf(typeof(SKObject)) || type.IsAssignableTo(typeof(IEquatable<>).MakeGenericType(type));
}
