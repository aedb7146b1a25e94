namespace Zorvanta.Game.Kernel;

/// <summary>One object on its way from a scene to the next.</summary>
public interface ICrossSceneData
{
    bool HasData();
    void ResetData();
    void PushData(object data);

    /// <summary>Takes the object out.</summary>
    object? PopData();
}
