using Microsoft.Extensions.Logging;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// The atlases of the game. Each folder below "pictures" and "bundles" is one, and each SVG file in it a picture.
/// </summary>
public sealed class Atlases(IAssets assets, ILogger log)
{
    readonly Dictionary<string, Atlas> atlases = [];
    readonly HashSet<string> reported = [];

    internal PicturePages Pages { get; } = new();

    public Atlas this[string name] => atlases.TryGetValue(name, out var known) ? known : atlases[name] = Load(name);

    /// <summary>Finds a picture by atlas and name. Returns null for a missing one, which is logged once.</summary>
    public Picture? Find(string atlas, string picture)
    {
        if (this[atlas][picture] is { } found)
        {
            found.Pages ??= Pages;
            return found;
        }
        if (reported.Add($"{atlas}/{picture}")) log.LogWarning("The picture {Atlas}/{Picture} is missing.", atlas, picture);
        return null;
    }

    Atlas Load(string name)
    {
        var atlas = new Atlas();
        var files = assets.List($"pictures/{name}").Concat(assets.List($"bundles/{name}"));
        foreach (string path in files.Where(path => path.EndsWith(".svg", StringComparison.Ordinal)))
            atlas.Add(Path.GetFileNameWithoutExtension(path), () => Read(path));
        return atlas;
    }

    Picture Read(string path)
    {
        try
        {
            using var file = assets.Open(path) ?? throw new FileNotFoundException(path);
            return Picture.FromSvg(file);
        }
        catch (Exception error)
        {
            log.LogError("The picture {Path} can't be read: {Reason}", path, error.Message);
            return new Picture(1, 1, static _ => { });
        }
    }
}
