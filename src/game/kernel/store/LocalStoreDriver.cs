namespace Zorvanta.Game.Kernel;

/// <summary>A handful of texts that stay on this device from one run to the next.</summary>
public abstract class LocalStoreDriver
{
    /// <summary>The values of the last run were lost: they could not be read.</summary>
    public abstract bool WasDamaged { get; }

    public abstract void Persist(string key, string value);

    /// <summary>The stored value, or the empty text.</summary>
    public abstract string Get(string key);

    public abstract void Delete(string key);

    public abstract bool Exists(string key);
}
