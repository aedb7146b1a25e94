namespace Zorvanta.Game.Kernel;

/// <summary>A handful of texts that stay on this device from one run to the next.</summary>
public abstract class LocalStoreDriver
{
    public abstract void Persist(string key, string value);

    /// <summary>The stored value, or the empty text.</summary>
    public abstract string Get(string key);

    public abstract void Delete(string key);

    public abstract bool Exists(string key);
}
