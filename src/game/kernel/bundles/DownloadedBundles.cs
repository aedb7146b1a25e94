using System.Globalization;
using System.IO.Compression;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Bundles from a web server: zip files that are fetched once a version and then kept in a folder of this device.
/// </summary>
public sealed class DownloadedBundles(HttpClient http, Uri address, string cacheFolder, Log log) : IBundleSource
{
    /// <summary>Far more than any bundle needs; an answer without end must not fill the disk.</summary>
    const long LargestBundle = 200_000_000;

    public bool IsCached(string name, int version) => File.Exists(CacheFile(name, version));

    public async Task<AssetBundle> Load(string name, int version, IProgress<float> progress)
    {
        string file = CacheFile(name, version);
        if (!File.Exists(file)) await Download(name, file, progress).ConfigureAwait(false);
        progress.Report(1);
        try
        {
            return new AssetBundle(name, new ZippedAssets(file), log);
        }
        catch (InvalidDataException error)
        {
            File.Delete(file);
            throw new IOException($"The bundle {name} is damaged.", error);
        }
    }

    public long Clear()
    {
        var folder = new DirectoryInfo(cacheFolder);
        if (!folder.Exists) return 0;
        long bytes = folder.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);
        folder.Delete(recursive: true);
        return bytes;
    }

    string CacheFile(string name, int version) =>
        Path.Combine(cacheFolder, version.ToString(CultureInfo.InvariantCulture), name + AssetsBundleManager.Extension);

    async Task Download(string name, string file, IProgress<float> progress)
    {
        var source = new Uri(address, name + AssetsBundleManager.Extension);
        OwnFolder.Create(cacheFolder);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string unfinished = Path.Combine(cacheFolder, Path.GetRandomFileName());
        try
        {
            using var answer = await http.GetAsync(source, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
            answer.EnsureSuccessStatusCode();
            using (var target = File.Create(unfinished))
            using (var body = await answer.Content.ReadAsStreamAsync().ConfigureAwait(false))
                await Copy(body, target, answer.Content.Headers.ContentLength, progress).ConfigureAwait(false);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            throw new IOException($"The bundle {source} can't be fetched: {error.Message}", error);
        }
        finally
        {
            File.Delete(unfinished);
        }
    }

    async Task Copy(Stream from, Stream to, long? length, IProgress<float> progress)
    {
        byte[] buffer = new byte[81920];
        // The client's own limit ends with the answer's heading; a server that falls silent after it must not hold up the game.
        using var silence = new CancellationTokenSource();
        while (true)
        {
            silence.CancelAfter(http.Timeout);
            int count = await from.ReadAsync(buffer, silence.Token).ConfigureAwait(false);
            if (count == 0) return;
            await to.WriteAsync(buffer.AsMemory(0, count)).ConfigureAwait(false);
            if (to.Length > LargestBundle) throw new IOException("The bundle is too large.");
            if (length > 0) progress.Report((float)to.Length / length.Value);
        }
    }

    sealed class ZippedAssets(string file) : IAssets
    {
        readonly ZipArchive archive = new(new MemoryStream(File.ReadAllBytes(file)));

        public Stream? Open(string path)
        {
            if (archive.GetEntry(path) is not { } entry) return null;
            var copy = new MemoryStream();
            using (var packed = entry.Open()) packed.CopyTo(copy);
            copy.Position = 0;
            return copy;
        }

        public IEnumerable<string> List(string folder) => archive.Entries
            .Select(entry => entry.FullName)
            .Where(path => path.StartsWith(folder.Length == 0 ? "" : folder + "/", StringComparison.Ordinal) && !path.EndsWith('/'))
            .Order(StringComparer.Ordinal);
    }
}
