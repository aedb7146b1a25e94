using System.Text.Json;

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
    bool wasDamaged;

    public EngineLocalStoreDriver(string folder, Log log)
    {
        this.log = log;
        path = Path.Combine(folder, FileName);
        values = Read();
    }

    public override bool WasDamaged => wasDamaged;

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

    Dictionary<string, string> Read()
    {
        try
        {
            if (!File.Exists(path)) return [];
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(path)) ?? throw new JsonException("The file is empty.");
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            wasDamaged = true;
            log.Warning($"The stored values in {path} can't be read and start anew: {error.Message}");
            KeepDamagedFile();
            return [];
        }
    }

    void KeepDamagedFile() => Try(() => File.Move(path, path + ".damaged", overwrite: true));

    void Write() => Try(() =>
    {
        OwnFolder.Create(Path.GetDirectoryName(path)!);
        string next = path + ".new";
        File.Delete(next);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(next, options))
        {
            JsonSerializer.Serialize(stream, values);
            stream.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
    });

    // A full or read-only disk takes nothing from this run: the values live on in memory.
    void Try(Action change)
    {
        try
        {
            change();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Error($"The values in {path} can't be stored: {error.Message}");
        }
    }
}
