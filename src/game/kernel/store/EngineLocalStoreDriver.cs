using System.Text.Json;
using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The store in one small file of the user's data folder. Each change is written beside the file and then takes its place,
/// so a crash leaves the old values or the new ones. The file holds the stored log-in: only its owner may read it.
/// </summary>
public sealed class EngineLocalStoreDriver : LocalStoreDriver
{
    const string FileName = "values.json";

    readonly string path;
    readonly Log log;
    readonly Dictionary<string, string> values;
    bool mayWrite = true;
    bool hasRest;

    /// <exception cref="IOException">Another program has had the file open for too long; the values are all in it.</exception>
    public EngineLocalStoreDriver(string folder, Log log)
    {
        this.log = log;
        path = Path.Combine(folder, FileName);
        values = Read();
    }

    public override void Persist(string key, string value)
    {
        if (values.TryGetValue(key, out string? present) && present == value) return;
        values[key] = value;
        Write();
    }

    public override string Get(string key) => values.GetValueOrDefault(key, "");

    public override void Delete(string key)
    {
        if (values.Remove(key)) Write();
    }

    public override bool Exists(string key) => values.ContainsKey(key);

    public override void SaveRest(bool waits = false)
    {
        if (hasRest) Write(waits);
    }

    Dictionary<string, string> Read()
    {
        try
        {
            if (!File.Exists(path)) return [];
            var stored = JsonSerializer.Deserialize<Dictionary<string, string?>>(OwnFiles.Read(path));
            if (stored == null || stored.ContainsValue(null)) throw new JsonException("A value is missing.");
            return stored!;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException && !OwnFiles.IsInUse(error))
        {
            WasDamaged = true;
            log.Warning($"The stored values in {path} can't be read and start anew: {error.Message}");
            // What can't be kept aside either is not written over.
            mayWrite = Try(() => OwnFiles.KeepAside(path));
            return [];
        }
    }

    void Write(bool waits = false)
    {
        if (!mayWrite || KeepsNothing) return;
        hasRest = false;
        Try(() =>
        {
            OwnFiles.CreateFolder(Path.GetDirectoryName(path)!);
            if (waits) OwnFiles.Write(path, Serialize);
            else hasRest = !OwnFiles.TryWrite(path, Serialize);
        });
    }

    void Serialize(Stream stream) => JsonSerializer.Serialize(stream, values);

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
