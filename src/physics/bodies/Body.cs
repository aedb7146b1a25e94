namespace Zorvanta.Physics;

/// <summary>Anything on or under the table. Two bodies meet only when they share a layer: 1 is the cloth, 0 lies under it.</summary>
public abstract class Body
{
    public const int DEFAULT_LAYER = 1;

    public List<int> layerList { get; set; } = [DEFAULT_LAYER];

    public bool HasSharedLayer(Body body)
    {
        for (int i = 0; i < layerList.Count; i++)
        {
            if (body.HasLayer(layerList[i])) return true;
        }
        return false;
    }

    /// <summary>Lets the body fall by one layer.</summary>
    public void DecreaseLayers()
    {
        for (int i = 0; i < layerList.Count; i++) layerList[i]--;
    }

    public void SetLayer(int layer)
    {
        layerList.Clear();
        layerList.Add(layer);
    }

    // A plain walk: the lists hold one or two layers, and this is asked more than anything else.
    public bool HasLayer(int layer)
    {
        for (int i = 0; i < layerList.Count; i++)
        {
            if (layerList[i] == layer) return true;
        }
        return false;
    }

    public void addLayer(int layer)
    {
        if (!HasLayer(layer)) layerList.Add(layer);
    }
}
