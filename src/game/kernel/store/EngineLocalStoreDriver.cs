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
    readonly Dictionary<string, string> values;

    /// <summary>What the file doesn't have yet; nothing in place of a value that has to go.</summary>
    readonly Dictionary<string, string?> changes = [];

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
        if (values.TryGetValue(key, out string? present) && present == value) return;
        values[key] = value;
        Change(key, value);
    }

    public override string Get(string key) => values.GetValueOrDefault(key, "");

    public override void Delete(string key)
    {
        if (values.Remove(key)) Change(key, null);
    }

    public override bool Exists(string key) => values.ContainsKey(key);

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

    void Write(bool waits = false)
    {
        if (!mayWrite || KeepsNothing) return;
        hasRest = false;
        Try(() =>
        {
            OwnFiles.CreateFolder(Path.GetDirectoryName(path)!);
            hasRest = !OwnFiles.TryChange(path, Serialize, waits);
            if (!hasRest) changes.Clear();
        });
    }

    void Serialize(Stream stream)
    {
        var stored = values;
        try
        {
            if (File.Exists(path)) stored = Parse(File.ReadAllBytes(path));
        }
        catch (JsonException)
        {
            // It was good at the start: all that was in it then is written anew.
        }
        foreach (var (key, value) in changes)
        {
            if (value == null) stored.Remove(key);
            else stored[key] = value;
        }
        JsonSerializer.Serialize(stream, stored);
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
