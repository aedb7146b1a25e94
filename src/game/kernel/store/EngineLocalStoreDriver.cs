using System.Text.Json;
using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The store in one small file of the user's data folder. Each change is written beside the file and then takes its place,
/// so a crash leaves the old values or the new ones. Several windows may share it: each changes what it has to change, and
/// leaves the others' values as they are. The file holds the stored log-in: only its owner may read it.
/// </summary>
public sealed class EngineLocalStoreDriver : LocalStoreDriver
{
    const string FileName = "values.json";

    readonly string path;
    readonly Log log;

    /// <summary>What the file doesn't have yet; nothing in place of a value that has to go.</summary>
    readonly Dictionary<string, string?> changes = [];

    Dictionary<string, string> values;
    bool mayWrite = true;
    bool hasRest;

    /// <exception cref="IOException">Another program has had the file open for too long; the values are all in it.</exception>
    public EngineLocalStoreDriver(string folder, Log log, bool keepsNothing = false)
    {
        this.log = log;
        KeepsNothing = keepsNothing;
        path = Path.Combine(folder, FileName);
        values = Read();
    }

    public override void Persist(string key, string value)
    {
        if (Latest().TryGetValue(key, out string? present) && present == value) return;
        values[key] = value;
        Change(key, value);
    }

    public override string Get(string key) => Latest().GetValueOrDefault(key, "");

    public override void Delete(string key)
    {
        if (Latest().Remove(key)) Change(key, null);
    }

    public override bool Exists(string key) => Latest().ContainsKey(key);

    public override string Update(string key, Func<string, string> change)
    {
        string? result = null;
        Write(waits: true, () => result = Apply());
        // Without a file that can be changed, it holds for this run.
        return result ?? Apply();

        string Apply()
        {
            string present = values.GetValueOrDefault(key, ""), next = change(present);
            if (next != present) values[key] = changes[key] = next;
            return next;
        }
    }

    public override void SaveRest(bool waits = false)
    {
        if (hasRest || waits && changes.Count > 0) Write(waits);
    }

    Dictionary<string, string> Read()
    {
        try
        {
            return File.Exists(path) ? Parse(OwnFiles.Read(path)) : [];
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException && !OwnFiles.IsInUse(error))
        {
            WasDamaged = true;
            log.Warning($"The stored values in {path} can't be read and start anew: {error.Message}");
            // What can't be kept aside either is not written over.
            mayWrite = !KeepsNothing && Try(() => OwnFiles.KeepAside(path));
            return [];
        }
    }

    static Dictionary<string, string> Parse(byte[] file)
    {
        var stored = JsonSerializer.Deserialize<Dictionary<string, string?>>(file);
        if (stored == null || stored.ContainsValue(null)) throw new JsonException("A value is missing.");
        return stored!;
    }

    void Change(string key, string? value)
    {
        changes[key] = value;
        Write();
    }

    /// <param name="prepare">Changes more, once no other window can.</param>
    void Write(bool waits = false, Action? prepare = null)
    {
        if (!mayWrite || KeepsNothing) return;
        hasRest = false;
        Try(() =>
        {
            OwnFiles.CreateFolder(Path.GetDirectoryName(path)!);
            hasRest = !OwnFiles.TryChange(path, stream =>
            {
                Refresh();
                prepare?.Invoke();
                JsonSerializer.Serialize(stream, values);
            }, waits);
            if (!hasRest) changes.Clear();
        });
    }

    /// <summary>What other windows have stored counts from now on, too.</summary>
    Dictionary<string, string> Latest()
    {
        try
        {
            Refresh();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"The stored values in {path} can't be read now, and those known so far are used: {error.Message}");
        }
        return values;
    }

    void Refresh()
    {
        if (!mayWrite || KeepsNothing || !File.Exists(path)) return;
        Dictionary<string, string> stored;
        try
        {
            stored = Parse(File.ReadAllBytes(path));
        }
        catch (JsonException)
        {
            // It was good before: all that was in it then is written anew.
            return;
        }
        foreach (var (key, value) in changes)
        {
            if (value == null) stored.Remove(key);
            else stored[key] = value;
        }
        values = stored;
    }

    // A full or read-only disk takes nothing from this run: the values live on in memory.
    bool Try(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Error($"The values in {path} can't be stored: {error.Message}");
            return false;
        }
    }
}
