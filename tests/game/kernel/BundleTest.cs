/*
 * Tests how bundles of assets are loaded, shared, downloaded and cached. AssetsBundleManager
 * stands in front of a source, either the shipped bundles or DownloadedBundles, and runs callbacks
 * when the timer advances. TestWeb answers the downloads from memory and notes each request, so
 * the tests can tell a download from a hit in the cache. Stored values and cache lie in a
 * temporary folder that belongs to one test.
 */
using System.IO.Compression;
using System.IO.Pipelines;
using System.Net;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class BundleTest : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no test finds the files of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("bundles").FullName;
    readonly ErrorLog errors = new();
    readonly Log log;
    readonly MyTimer timer;
    readonly TestWeb web = new();
    readonly TestConfiguration config = new(new SFSConfig(new GameSettings())) { AppCacheServerVersion = 7 };
    readonly EngineLocalStoreDriver store;
    readonly List<string> ended = [];

    public BundleTest()
    {
        log = new Log(errors);
        timer = new MyTimer(log);
        store = new EngineLocalStoreDriver(folder, log);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    AssetsBundleManager Manager(IBundleSource source) => new(config, store, source, new TaskWaiter(timer), log);

    /// <summary>
    /// Each call makes a new object over the same cache folder, so whatever a later call finds must
    /// have come from the disk. IsSilent has to be set before the call, because it decides the
    /// timeout: 20 milliseconds instead of a minute.
    /// </summary>
    DownloadedBundles Downloads()
    {
        var http = new HttpClient(web) { Timeout = web.IsSilent ? TimeSpan.FromMilliseconds(20) : TimeSpan.FromMinutes(1) };
        return new(http, new Uri("https://assets.test/car/"), Path.Combine(folder, "cache"), log);
    }

    /// <summary>
    /// Makes a callback that notes a line such as "first failed False": its name, how the load
    /// ended, and whether the flag is there. It asks for the atlas even after a failure, which must
    /// not throw.
    /// </summary>
    Action<IAssetsBundleWrapper> Note(string name) =>
        bundle => ended.Add($"{name} {(bundle.IsDone() ? "done" : "failed")} {bundle.GetAtlas("flags").Has("ES")}");

    [Fact]
    public void EveryCallbackRunsAndABundleThatFailedIsFetchedAnew()
    {
        var assets = new TestAssets();
        var manager = Manager(new ShippedBundles(assets, log));
        manager.LoadAssetBundle("flags", _ => throw new InvalidOperationException("broken callback"));
        // With or without the ending it is the same bundle, and a load under way is shared.
        Assert.Same(manager.LoadAssetBundle("flags", Note("first")), manager.LoadAssetBundle("flags.data", Note("second")));
        // Nothing is reported before the timer advances.
        Assert.Empty(ended);
        timer.Advance(0);
        // The first callback threw, and the two after it still ran.
        Assert.Equal(["first failed False", "second failed False"], ended);
        Assert.Equal(2, errors.Errors.Count());

        ended.Clear();
        // The picture exists from now on. A remembered failure would keep the third load from
        // finding it.
        assets["bundles/flags/pictures/flags/ES.svg"] = TestAssets.Picture;
        manager.LoadAssetBundle("flags", Note("third"));
        timer.Advance(0);
        // The bundle is loaded by now, so the callback runs within the call, without the timer.
        manager.LoadAssetBundle("flags", Note("at once"));
        Assert.Equal(["third done True", "at once done True"], ended);
        Assert.Equal(0, timer.Count);
    }

    [Fact]
    public void NamesThatLeaveTheBundlesFolderAreRefused()
    {
        var manager = Manager(Downloads());
        manager.LoadAssetBundle("../values", Note("path"));
        timer.Advance(0);
        Assert.Equal(["path failed False"], ended);
        Assert.False(manager.IsCached("../values"));
        // The name was refused before anything was asked of the server.
        Assert.Empty(web.Requests);
    }

    [Fact]
    public async Task DownloadsOnceAVersionAndClearsTheBundlesOfAnother()
    {
        web.Files["https://assets.test/car/flags.data"] = Zip("pictures/flags/ES.svg", TestAssets.Picture);
        var progress = new Steps();
        var bundle = await Downloads().Load("flags", 7, progress);
        Assert.True(bundle.GetAtlas("flags").Has("ES"));
        Assert.Equal(1, progress.Last);
        const UnixFileMode ownerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        // Windows has no such file modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows()) Assert.Equal(ownerOnly, File.GetUnixFileMode(Path.Combine(folder, "cache")));

        await Downloads().Load("flags", 7, progress);
        // The second load came from the cache, although a new object made it.
        Assert.Single(web.Requests);

        var manager = Manager(Downloads());
        // The stored version has to match the configured one for the cache to count.
        store.Persist(AssetsBundleManager.VersionKey, "7");
        Assert.True(manager.IsCached("flags"));
        // Asking with version 8 clears the cache. Going back to 7 therefore doesn't bring the
        // bundle back, though the version is stored as 7 again.
        config.AppCacheServerVersion = 8;
        Assert.False(manager.IsCached("flags"));
        config.AppCacheServerVersion = 7;
        Assert.False(manager.IsCached("flags"));
        Assert.Equal("7", store.Get(AssetsBundleManager.VersionKey));
    }

    [Fact]
    public async Task ADownloadThatFailsLeavesNothingInTheCache()
    {
        var missing = await Assert.ThrowsAsync<IOException>(() => Downloads().Load("flags", 7, new Steps()));
        // The message names the address, so the log shows which bundle is missing.
        Assert.Contains("https://assets.test/car/flags.data", missing.Message);

        byte[] endless = Zip("pictures/flags/ES.svg", TestAssets.Picture);
        // Where the zip's list of contents tells the unpacked length.
        BitConverter.TryWriteBytes(endless.AsSpan(endless.AsSpan().IndexOf("PK\u0001\u0002"u8) + 24), int.MaxValue);
        // One answer is no zip at all, the other claims to unpack to about two gigabytes. Both
        // must end as an IOException.
        foreach (byte[] answer in (byte[][])[[1, 2, 3], endless])
        {
            web.Files["https://assets.test/car/flags.data"] = answer;
            await Assert.ThrowsAsync<IOException>(() => Downloads().Load("flags", 7, new Steps()));
        }
        Assert.False(Downloads().IsCached("flags", 7));
    }

    [Fact]
    public async Task ABundleSurvivesAChangedVersionOnItsWayAndDamageInTheCache()
    {
        web.Files["https://assets.test/car/flags.data"] = Zip("pictures/flags/ES.svg", TestAssets.Picture);
        // Clears the cache while the download is under way, as a change of version would.
        web.Answering = () => Downloads().Clear();
        Assert.True((await Downloads().Load("flags", 7, new Steps())).GetAtlas("flags").Has("ES"));

        string cached = Directory.EnumerateFiles(Path.Combine(folder, "cache"), "*", SearchOption.AllDirectories).Single();
        byte[] file = File.ReadAllBytes(cached);
        // Changes a single bit in the middle of the cached file.
        file[file.Length / 2] ^= 1;
        File.WriteAllBytes(cached, file);
        // The first round notices the damage and downloads again, the second reads the repaired
        // cache. With the very first load that makes two requests.
        for (int i = 0; i < 2; i++) Assert.True((await Downloads().Load("flags", 7, new Steps())).GetAtlas("flags").Has("ES"));
        Assert.Equal(2, web.Requests.Count);
    }

    [Fact]
    public async Task AServerThatFallsSilentEndsTheDownload()
    {
        web.IsSilent = true;
        await Assert.ThrowsAsync<IOException>(() => Downloads().Load("flags", 7, new Steps()));
    }

    static byte[] Zip(string path, string text)
    {
        using var file = new MemoryStream();
        // The archive writes its list of contents when it is disposed, so the bytes are taken
        // after this block. ToArray still works on a MemoryStream that has been closed.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(archive.CreateEntry(path).Open()))
            writer.Write(text);
        return file.ToArray();
    }

    /// <summary>
    /// Progress&lt;T&gt; would pass the values on later, on another thread. This one keeps them at
    /// once, so Last is right as soon as the load returns.
    /// </summary>
    sealed class Steps : IProgress<float>
    {
        public float Last { get; private set; }

        public void Report(float value) => Last = value;
    }

    sealed class TestWeb : HttpMessageHandler
    {
        public Dictionary<string, byte[]> Files { get; } = [];
        public List<string> Requests { get; } = [];

        /// <summary>Happens between a request and its answer.</summary>
        public Action? Answering { get; set; }

        /// <summary>Answers begin and never go on.</summary>
        public bool IsSilent { get; set; }

        /// <summary>
        /// The request is noted before anything else happens, so failed and silent ones are counted
        /// too. Addresses that aren't in Files get a 404.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
        {
            string address = request.RequestUri!.ToString();
            Requests.Add(address);
            Answering?.Invoke();
            // Nobody writes to the pipe, so the answer has its headers but reading its content
            // waits until the client gives up.
            if (IsSilent)
                return Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new Pipe().Reader.AsStream()) });
            return Task.FromResult(Files.TryGetValue(address, out byte[]? file)
                ? new HttpResponseMessage { Content = new ByteArrayContent(file) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }
}
