namespace Zorvanta.Game.Kernel;

public sealed class CrossSceneData : ICrossSceneData
{
    object? data;

    public bool HasData() => data != null;

    public void ResetData() => data = null;

    public void PushData(object newData) => data = newData;

    public object? PopData()
    {
        object? taken = data;
        data = null;
        return taken;
    }
}
