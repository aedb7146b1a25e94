using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>The bundles that come with the game: each is a folder below "bundles" of its assets.</summary>
public sealed class ShippedBundles(IAssets assets, Log log) : IBundleSource
{
    public bool IsCached(string name, int version) => assets.List(Folder(name)).Any();

    public Task<AssetBundle> Load(string name, int version, IProgress<float> progress)
    {
        if (!IsCached(name, version))
            return Task.FromException<AssetBundle>(new FileNotFoundException($"The game has no folder {Folder(name)}."));
        progress.Report(1);
        return Task.FromResult(new AssetBundle(name, new Part(assets, Folder(name) + "/"), log));
    }

    public long Clear() => 0;

    static string Folder(string name) => "bundles/" + name;

    sealed class Part(IAssets whole, string start) : IAssets
    {
        public Stream? Open(string path) => whole.Open(start + path);

        public IEnumerable<string> List(string folder) => whole.List(start + folder).Select(path => path[start.Length..]);
    }
}
