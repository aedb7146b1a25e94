using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A place in the tree of what a stage shows: where it is, how big, whether it is shown, and the components that give it
/// looks and behaviour. Positions are relative to the parent, in UI units, with y upwards; rotation is in degrees, against
/// the clock.
/// </summary>
public sealed partial class DisplayObject
{
    public DisplayObject(string name = "")
    {
        Name = name;
        Children = new ChildList(this);
        Components = new ComponentList(this);
    }

    public string Name { get; set; }
    public float X { get; set; }
    public float Y { get; set; }
    public float Rotation { get; set; }
    public float ScaleX { get; set; } = 1;
    public float ScaleY { get; set; } = 1;

    /// <summary>Both scales at once.</summary>
    public float Scale
    {
        get => ScaleX;
        set => ScaleX = ScaleY = value;
    }

    /// <summary>Multiplied down the tree.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Within a panel, a greater depth is drawn later; equal depths are drawn in the order of the tree.</summary>
    public int Depth { get; set; }

    /// <summary>Which cameras see the object.</summary>
    public int Layer { get; set; }

    public DisplayObject? Parent { get; private set; }
    public ChildList Children { get; }
    public ComponentList Components { get; }

    /// <summary>The stage whose tree the object is in.</summary>
    public Stage? Stage { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch; it shows only while all its ancestors are active too.</summary>
    public bool IsActive { get; set; } = true;

    public bool IsActiveInTree
    {
        get
        {
            for (var node = this; node != null; node = node.Parent)
                if (!node.IsActive) return false;
            return Stage != null;
        }
    }

    internal SKMatrix Local
    {
        get
        {
            if (Rotation == 0) return new SKMatrix(ScaleX, 0, X, 0, ScaleY, Y, 0, 0, 1);
            // An exact right angle keeps a box a box, which is drawn much faster.
            var (sin, cos) = Rotation switch { 90 => (1, 0), -90 => (-1, 0), _ => MathF.SinCos(Rotation * MathF.PI / 180) };
            return new SKMatrix(cos * ScaleX, -sin * ScaleY, X, sin * ScaleX, cos * ScaleY, Y, 0, 0, 1);
        }
    }

    /// <summary>From the object's own coordinates to the stage's, as they are now.</summary>
    public SKMatrix ToStage => Parent == null ? Local : Parent.ToStage.PreConcat(Local);

    /// <summary>The object's place in stage units.</summary>
    public SKPoint StagePosition => ToStage.MapPoint(0, 0);

    /// <summary>The first component of a type, or none.</summary>
    public T? Get<T>() where T : class
    {
        for (int i = 0; i < Components.Count; i++)
            if (Components[i] is T found) return found;
        return null;
    }

    public T Add<T>(T component) where T : Component
    {
        Components.Add(component);
        return component;
    }

    /// <summary>Takes a child in, with all below it, from wherever it was.</summary>
    public DisplayObject Add(DisplayObject child)
    {
        Children.Add(child);
        return child;
    }

    /// <summary>The object itself and everything below it, inactive objects included, in the order of the tree.</summary>
    public IEnumerable<DisplayObject> Descend()
    {
        yield return this;
        for (int i = 0; i < Children.Count; i++)
            foreach (var node in Children[i].Descend()) yield return node;
    }

    /// <summary>The object itself and everything above it.</summary>
    public IEnumerable<DisplayObject> Ancestors()
    {
        for (var node = this; node != null; node = node.Parent) yield return node;
    }

    /// <summary>The components of a type on the object and below it.</summary>
    public IEnumerable<T> GetInTree<T>() where T : class => Descend().SelectMany(node => node.Components).OfType<T>();

    /// <summary>The nearest component of a type on the object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Ends the object and everything below it.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Parent?.Children.Take(this);
        Parent = null;
        End();
    }

    void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        // What ends may end others, so the lists are copied.
        foreach (var child in Children.Reverse().ToArray()) child.End();
        foreach (var component in Components.Reverse().ToArray()) component.End();
        Stage = null;
    }

    internal void Enter(Stage stage)
    {
        if (Stage == stage || IsDestroyed) return;
        Stage = stage;
        // What enters may add, move and destroy others, so the lists are copied; who comes meanwhile enters by itself.
        foreach (var child in Children.ToArray()) child.Enter(stage);
        foreach (var component in Components.ToArray()) component.Enter(stage);
    }

    /// <summary>A point of the stage in the object's own coordinates; far off when the object is shrunk to nothing.</summary>
    public SKPoint FromStage(SKPoint point) =>
        ToStage.TryInvert(out var inverse) ? inverse.MapPoint(point) : new SKPoint(float.MaxValue, float.MaxValue);

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
