using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>The layers by which cameras choose what they draw.</summary>
public static class LayerHelper
{
    public const int NON_BLUR = 15;
    public const int PARTICLES = 17;
    public const int TRANSITION_PANEL = 20;

    /// <summary>
    /// Moves an object and its descendants to a layer, except those that have another layer than the object and are above the new
    /// one.
    /// </summary>
    public static void SetLayerRecursively(DisplayObject subject, int layer)
    {
        int oldLayer = subject.Layer;
        foreach (var node in subject.Descend())
            if (node.Layer == oldLayer || node.Layer <= layer) node.Layer = layer;
    }
}
