namespace Zorvanta.Game.Kernel;

/// <summary>Stores a few texts on this computer from one run to the next.</summary>
public abstract class LocalStoreDriver
{
    /// <summary>Whether the values of the last run were unreadable and lost, and the player hasn't been told yet.</summary>
    public bool WasDamaged { get; set; }

    /// <summary>Whether nothing is written to the disk, because the server's data for this run isn't kept either.</summary>
    public bool KeepsNothing { get; set; }

    public abstract void Persist(string key, string value);

    /// <summary>The stored value, or the empty text.</summary>
    public abstract string Get(string key);

    public abstract void Delete(string key);

    public abstract bool Exists(string key);

    /// <summary>Changes a value while other windows are locked out, and returns the new one.</summary>
    /// <param name="change">Receives the stored value, or the empty text, and returns the new one.</param>
    public abstract string Update(string key, Func<string, string> change);

    /// <summary>Saves the changes that couldn't be saved earlier because another program had the file open.</summary>
    /// <param name="waits">Whether to wait up to a few seconds for the file, because there is no later attempt.</param>
    public abstract void SaveRest(bool waits = false);
}
