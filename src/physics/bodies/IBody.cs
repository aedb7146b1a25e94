namespace Zorvanta.Physics;

/// <summary>Anything on or under the table. Two bodies meet only when they share a layer: 1 is the cloth, 0 lies under it.</summary>
public interface IBody
{
    List<int> layerList { get; set; }
    bool HasSharedLayer(IBody body);
    void DecreaseLayers();
    void IncreaseLayers();
    void SetLayer(int layer);
    bool HasLayer(int layer);
    void addLayer(int layer);
}
