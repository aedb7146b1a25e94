namespace Zorvanta.Game.Kernel;

/// <summary>A handful of texts that stay on this device from one run to the next.</summary>
public abstract class LocalStoreDriver
{
    /// <summary>The values of the last run were lost, as they could not be read, and the player doesn't know it yet.</summary>
    public bool WasDamaged { get; set; }

    /// <summary>Nothing changes on this device: the players of this run aren't there in the next.</summary>
    public bool KeepsNothing { get; set; }

    public abstract void Persist(string key, string value);

    /// <summary>The stored value, or the empty text.</summary>
    public abstract string Get(string key);

    public abstract void Delete(string key);

    public abstract bool Exists(string key);

    /// <summary>Changes a value while no other window can, and returns the new one.</summary>
    /// <param name="change">Gets the stored value, or the empty text.</param>
    public abstract string Update(string key, Func<string, string> change);

    /// <summary>Stores what another program has kept from the disk, if there is anything.</summary>
    /// <param name="waits">For a few seconds, if need be: there is no later.</param>
    public abstract void SaveRest(bool waits = false);
}
