using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Pictures and sounds that are not part of the program itself. Inside, a bundle is laid out like the game's own assets:
/// "pictures/flags/es.svg" is the picture "es" of the atlas "flags".
/// </summary>
public sealed class AssetBundle(IAssets files, Log log)
{
    readonly Atlases atlases = new(files, log.Logger);

    public IAssets Files => files;

    public Atlas GetAtlas(string atlas) => atlases[atlas];
}
