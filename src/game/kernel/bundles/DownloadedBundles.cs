/*
 * Fetches zipped bundles from a web server and keeps them on disk by version. Load first asks Find
 * for an intact kept file; otherwise Download fetches the bytes, ZippedAssets opens them and Keep
 * stores them for the next time. Trouble with the kept files is logged and costs only another
 * download, while a failed download or a damaged archive reaches the caller as an IOException.
 */
using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using Zorvanta.Contract;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Bundles from a web server: zip files that are fetched once a version and then kept in a folder of this device.
/// </summary>
public sealed class DownloadedBundles(HttpClient http, Uri address, string cacheFolder, Log log) : IBundleSource
{
    /// <summary>Far more bytes than any bundle needs; an answer without end must not fill the memory.</summary>
    const long LargestBundle = 200_000_000;

    /// <summary>Bytes, unpacked.</summary>
    const long LargestContent = 500_000_000;

    /// <summary>
    /// Looks only for the file, not at its hash, so Load may still have to download a bundle that
    /// is reported here.
    /// </summary>
    public bool IsCached(string name, int version) => File.Exists(CacheFile(name, version));

    public async Task<AssetBundle> Load(string name, int version, IProgress<float> progress)
    {
        string file = CacheFile(name, version);
        var files = Find(file);
        if (files == null)
        {
            byte[] packed = await Download(name, progress).ConfigureAwait(false);
            try
            {
                files = new ZippedAssets(packed);
            }
            catch (InvalidDataException error)
            {
                throw new IOException($"The bundle {name} is damaged.", error);
            }
            // Comes after the archive was opened, so that a damaged download isn't kept.
            Keep(file, packed);
        }
        progress.Report(1);
        return new AssetBundle(name, files, log);
    }

    /// <summary>
    /// Deletes the bundles of all versions and returns the bytes they took, or 0 if there is no
    /// folder. The sizes must be added up before the deletion.
    /// </summary>
    public long Clear()
    {
        var folder = new DirectoryInfo(cacheFolder);
        if (!folder.Exists) return 0;
        long bytes = folder.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);
        folder.Delete(recursive: true);
        return bytes;
    }

    /// <summary>
    /// Version 7 of "flags" lies in the subfolder "7", so a new version never finds the file of an
    /// old one.
    /// </summary>
    string CacheFile(string name, int version) =>
        Path.Combine(cacheFolder, version.ToString(CultureInfo.InvariantCulture), name + AssetsBundleManager.Extension);

    /// <summary>What is kept, unless it was damaged since.</summary>
    ZippedAssets? Find(string file)
    {
        if (!File.Exists(file)) return null;
        try
        {
            byte[] kept = File.ReadAllBytes(file);
            // Of 1032 bytes, the first 1000 are the bundle and the last 32 its hash. A file
            // shorter than a hash gives 0 here; what remains is then too short to match, and the
            // file counts as damaged.
            int length = Math.Max(0, kept.Length - SHA256.HashSizeInBytes);
            if (SHA256.HashData(kept.AsSpan(0, length)).AsSpan().SequenceEqual(kept.AsSpan(length)))
                return new ZippedAssets(kept[..length]);
            log.Warning($"{file} is damaged; the bundle is fetched again.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"{file} can't be read; the bundle is fetched again: {error.Message}");
        }
        return null;
    }

    /// <summary>
    /// Each file ends with the hash of what is before it. Without room for it the bundle is fetched again next time.
    /// </summary>
    void Keep(string file, byte[] packed)
    {
        // Written under a random name and moved when complete, so an interrupted write leaves no
        // half file under the final name. The move also replaces a damaged file that Find has
        // rejected.
        string unfinished = Path.Combine(cacheFolder, Path.GetRandomFileName());
        try
        {
            OwnFiles.CreateFolder(cacheFolder);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(unfinished, [.. packed, .. SHA256.HashData(packed)]);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"{file} can't be kept: {error.Message}");
            log.Guard(() => File.Delete(unfinished));
        }
    }

    async Task<byte[]> Download(string name, IProgress<float> progress)
    {
        var source = new Uri(address, name + AssetsBundleManager.Extension);
        try
        {
            // Returns after the headers, so that Read can report progress and stop at the limit
            // while the body is still arriving.
            using var answer = await http.GetAsync(source, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
            answer.EnsureSuccessStatusCode();
            using var body = await answer.Content.ReadAsStreamAsync().ConfigureAwait(false);
            return await Read(body, answer.Content.Headers.ContentLength, progress).ConfigureAwait(false);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            // Covers the client's timeout and the silence measured in Read too, so callers needn't
            // tell these cases apart.
            throw new IOException($"The bundle {source} can't be fetched: {error.Message}", error);
        }
    }

    async Task<byte[]> Read(Stream body, long? length, IProgress<float> progress)
    {
        byte[] buffer = new byte[81920];
        using var read = new MemoryStream();
        // The client's own limit ends with the answer's heading; a server that falls silent after it must not hold up the game.
        using var silence = new CancellationTokenSource();
        while (true)
        {
            // Starts the time anew before each read. It limits a pause, not the whole download,
            // which may take longer as long as bytes keep coming.
            silence.CancelAfter(http.Timeout);
            int count = await body.ReadAsync(buffer, silence.Token).ConfigureAwait(false);
            if (count == 0) return read.ToArray();
            read.Write(buffer, 0, count);
            if (read.Length > LargestBundle) throw new IOException("The bundle is too large.");
            // Without a stated length, the comparison with null is false and nothing is reported
            // until Load reports 1 at the end.
            if (length > 0) progress.Report((float)read.Length / length.Value);
        }
    }

    sealed class ZippedAssets : IAssets
    {
        readonly ZipArchive archive;

        public ZippedAssets(byte[] packed)
        {
            archive = new(new MemoryStream(packed));
            // Adds the sizes stated in the archive before anything is unpacked. The sum is a
            // double because huge sizes could overflow a long.
            if (archive.Entries.Sum(entry => (double)entry.Length) > LargestContent)
                throw new InvalidDataException("It would unpack to too much.");
        }

        public Stream? Open(string path)
        {
            if (archive.GetEntry(path) is not { } entry) return null;
            // The entry is unpacked as a whole, so the caller gets a stream that no longer depends
            // on the archive. An entry shorter than its stated size makes ReadExactly throw.
            byte[] content = new byte[entry.Length];
            using var packed = entry.Open();
            packed.ReadExactly(content);
            return new MemoryStream(content);
        }

        /// <summary>
        /// The added slash keeps "pictures/flags" from also matching "pictures/flags2/es.svg".
        /// Files in subfolders are included, entries for folders themselves are not, and an empty
        /// name lists all files.
        /// </summary>
        public IEnumerable<string> List(string folder) => archive.Entries
            .Select(entry => entry.FullName)
            .Where(
                path => path.StartsWith(folder.Length == 0 ? "" : folder + "/", StringComparison.Ordinal) && !path.EndsWith('/'))
            .Order(StringComparer.Ordinal);
    }
}
