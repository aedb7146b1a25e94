using System.Text.Json;
using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Keeps the values in a small file in the player's data folder. Each change is written to a second file, which then replaces the
/// first, so a crash leaves either the old or the new values. Several windows may share the file: each writes only the values
/// that it changes. The file contains the stored log-in, so only its owner may read it.
/// </summary>
public sealed class EngineLocalStoreDriver : LocalStoreDriver
{
    const string FileName = "values.json";

    readonly string path;
    readonly Log log;

    /// <summary>Changes that aren't in the file yet. A null value means that the key is to be deleted.</summary>
    readonly Dictionary<string, string?> changes = [];

    Dictionary<string, string> values;
    bool mayWrite = true;
    bool hasRest;

    /// <exception cref="IOException">
    /// The file can't be read, for example because another program has kept it open for too long. Its values may be intact.
    /// </exception>
    /// <exception cref="UnauthorizedAccessException">The file belongs to another user.</exception>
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
        // If the file can't be changed, the new value applies to this run only.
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
        catch (JsonException error)
        {
            WasDamaged = true;
            log.Warning($"The stored values in {path} can't be read and start anew: {error.Message}");
            // If the damaged file can't be renamed either, it must not be overwritten.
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

    /// <param name="prepare">Makes further changes while the file is locked for other windows.</param>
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

    /// <summary>Returns the values, including what other windows have stored meanwhile.</summary>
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
            // The file was valid at the last reading. The next change writes the values known from then.
            return;
        }
        foreach (var (key, value) in changes)
        {
            if (value == null) stored.Remove(key);
            else stored[key] = value;
        }
        values = stored;
    }

    // If the disk is full or read-only, the values stay in memory for the rest of this run.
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
