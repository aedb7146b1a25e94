namespace Zorvanta.Physics;

public abstract class Body : IBody
{
    public const int DEFAULT_LAYER = 1;

    public List<int> layerList { get; set; } = [DEFAULT_LAYER];

    public bool HasSharedLayer(IBody body)
    {
        foreach (var layer in layerList)
        {
            if (body.HasLayer(layer))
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

    public bool HasLayer(int layer) => layerList.Contains(layer);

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
