namespace Zorvanta.Physics;

public abstract class Body : IBody
{
    public const int DEFAULT_LAYER = 1;

    public List<int> layerList { get; set; } = [DEFAULT_LAYER];

    public bool HasSharedLayer(IBody body)
    {
        for (var i = 0; i < layerList.Count; i++)
        {
            if (body.HasLayer(layerList[i]))
                return true;
        }
        return false;
    }

    public void DecreaseLayers() => ShiftLayers(-1);

    public void IncreaseLayers() => ShiftLayers(1);

    public void SetLayer(int layer)
    {
        layerList.Clear();
        layerList.Add(layer);
    }

    // A plain walk: the lists hold one or two layers, and this is asked more than anything else.
    public bool HasLayer(int layer)
    {
        for (var i = 0; i < layerList.Count; i++)
        {
            if (layerList[i] == layer)
                return true;
        }
        return false;
    }

    public void addLayer(int layer)
    {
        if (!HasLayer(layer))
            layerList.Add(layer);
    }

    void ShiftLayers(int by)
    {
        for (var i = 0; i < layerList.Count; i++)
            layerList[i] += by;
    }
}
