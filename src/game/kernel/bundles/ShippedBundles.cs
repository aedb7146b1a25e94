using Zorvanta.Engine;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>The asset bundles that come with the game: each is a folder below "bundles" of its assets.</summary>
public sealed class ShippedBundles(Stage stage, Log log)
{
    readonly IAssets assets = stage.Services.Assets;

    /// <summary>A bundle by name, such as "flags"; one that is missing is reported.</summary>
    public AssetBundle? Find(string name)
    {
        string folder = $"bundles/{name}/";
        if (assets.List(folder.TrimEnd('/')).Any()) return new AssetBundle(new Part(assets, folder), log);
        log.Error($"The game has no folder {folder}");
        return null;
    }

    sealed class Part(IAssets whole, string start) : IAssets
    {
        public Stream? Open(string path) => whole.Open(start + path);

        public IEnumerable<string> List(string folder) => whole.List(start + folder).Select(path => path[start.Length..]);
    }
}
