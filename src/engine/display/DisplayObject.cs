using SkiaSharp;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A node in the tree of what a stage shows, with a position, a scale, and components for appearance and behaviour. Positions are
/// relative to the parent, in UI units, with y upwards. Rotation is in degrees, counter-clockwise.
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

    /// <summary>Sets both scales.</summary>
    public float Scale
    {
        get => ScaleX;
        set => ScaleX = ScaleY = value;
    }

    /// <summary>The opacity, which is multiplied with that of all ancestors.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Within a panel, objects with a greater depth are drawn later. Equal depths are drawn in the order of the tree.
    /// </summary>
    public int Depth { get; set; }

    /// <summary>The index of the layer, by which cameras select what they draw.</summary>
    public int Layer { get; set; }

    public DisplayObject? Parent { get; private set; }
    public ChildList Children { get; }
    public ComponentList Components { get; }

    /// <summary>The stage whose tree the object is in.</summary>
    public Stage? Stage { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the object is switched on. It is shown only if all its ancestors are active, too.</summary>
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
            // An exact right angle keeps rectangles axis-aligned, which are drawn much faster.
            var (sin, cos) = Rotation switch { 90 => (1, 0), -90 => (-1, 0), _ => MathF.SinCos(Rotation * MathF.PI / 180) };
            return new SKMatrix(cos * ScaleX, -sin * ScaleY, X, sin * ScaleX, cos * ScaleY, Y, 0, 0, 1);
        }
    }

    /// <summary>The transformation from the object's coordinates to the stage's.</summary>
    public SKMatrix ToStage => Parent == null ? Local : Parent.ToStage.PreConcat(Local);

    /// <summary>The object's position on the stage.</summary>
    public SKPoint StagePosition => ToStage.MapPoint(0, 0);

    /// <summary>The object's first component of a type, or null.</summary>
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

    /// <summary>Adds a child with everything below it, and removes it from its old parent.</summary>
    public DisplayObject Add(DisplayObject child)
    {
        Children.Add(child);
        return child;
    }

    /// <summary>The object itself and all its descendants in the order of the tree, including inactive ones.</summary>
    public IEnumerable<DisplayObject> Descend()
    {
        yield return this;
        for (int i = 0; i < Children.Count; i++)
            foreach (var node in Children[i].Descend()) yield return node;
    }

    /// <summary>The object itself and all its ancestors.</summary>
    public IEnumerable<DisplayObject> Ancestors()
    {
        for (var node = this; node != null; node = node.Parent) yield return node;
    }

    /// <summary>The components of a type on the object and its descendants.</summary>
    public IEnumerable<T> GetInTree<T>() where T : class => Descend().SelectMany(node => node.Components).OfType<T>();

    /// <summary>The nearest component of a type on the object or its ancestors.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Removes the object and its descendants from the stage for good.</summary>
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
        // Copies, because the handlers may destroy other objects.
        foreach (var child in Children.Reverse().ToArray()) child.End();
        foreach (var component in Components.Reverse().ToArray()) component.End();
        Stage = null;
    }

    internal void Enter(Stage stage)
    {
        if (Stage == stage || IsDestroyed) return;
        Stage = stage;
        // Copies, because the handlers may add, move and destroy other objects. Added ones enter the stage by themselves.
        foreach (var child in Children.ToArray()) child.Enter(stage);
        foreach (var component in Components.ToArray()) component.Enter(stage);
    }

    /// <summary>
    /// Converts a point of the stage to the object's coordinates. For an object scaled to zero the result is far away.
    /// </summary>
    public SKPoint FromStage(SKPoint point) =>
        ToStage.TryInvert(out var inverse) ? inverse.MapPoint(point) : new SKPoint(float.MaxValue, float.MaxValue);

    public override string ToString() => Parent == null ? Name : $"{Parent}/{Name}";
}
