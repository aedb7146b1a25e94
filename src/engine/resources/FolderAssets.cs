namespace Zorvanta.Engine.Resources;

/// <summary>Reads assets from a folder, normally "assets" beside the program.</summary>
public sealed class FolderAssets(string root) : IAssets
{
    public static FolderAssets BesideProgram => new(Path.Combine(AppContext.BaseDirectory, "assets"));

    public Stream? Open(string path)
    {
        string file = Path.Combine(root, path);
        return File.Exists(file) ? File.OpenRead(file) : null;
    }

    public IEnumerable<string> List(string folder)
    {
        string start = Path.Combine(root, folder);
        return !Directory.Exists(start)
            ? []
            : Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal);
    }
}
