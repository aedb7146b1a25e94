using System.Numerics;

namespace Zorvanta.Physics;

/// <summary>
/// Anything on or under the table. Two bodies meet only when they share a layer: 1 is the cloth, 0 lies under it.
/// </summary>
public abstract class Body
{
    public const int DEFAULT_LAYER = 1;

    readonly List<int> layers = [DEFAULT_LAYER];

    // One bit per layer, selected by the lowest six bits of the layer's number.
    ulong layerBits = BitOf(DEFAULT_LAYER);

    public IReadOnlyList<int> layerList
    {
        get => layers;
        set
        {
            layers.Clear();
            layerBits = 0;
            for (int i = 0; i < value.Count; i++) addLayer(value[i]);
        }
    }

    public bool HasSharedLayer(Body body)
    {
        if (!MayShareLayer(body.layerBits)) return false;
        for (int i = 0; i < layers.Count; i++)
        {
            if (body.HasLayer(layers[i])) return true;
        }
        return false;
    }

    /// <summary>The layers of several bodies, for <see cref="MayShareLayer"/>.</summary>
    internal static ulong LayersOf(Body[] bodies)
    {
        ulong layers = 0;
        foreach (var body in bodies) layers |= body.layerBits;
        return layers;
    }

    /// <summary>
    /// A fast check that is false only if no layer is shared. If it is true, <see cref="HasSharedLayer"/> gives the answer.
    /// </summary>
    internal bool MayShareLayer(ulong others) => (layerBits & others) != 0;

    /// <summary>Moves the body down by one layer.</summary>
    public void DecreaseLayers()
    {
        for (int i = 0; i < layers.Count; i++) layers[i]--;
        layerBits = BitOperations.RotateRight(layerBits, 1);
    }

    public void SetLayer(int layer)
    {
        layers.Clear();
        layers.Add(layer);
        layerBits = BitOf(layer);
    }

    public bool HasLayer(int layer) => (layerBits & BitOf(layer)) != 0 && layers.Contains(layer);

    public void addLayer(int layer)
    {
        if (HasLayer(layer)) return;
        layers.Add(layer);
        layerBits |= BitOf(layer);
    }

    static ulong BitOf(int layer) => 1UL << layer;
}
