namespace Zorvanta.Engine.Resources;

/// <summary>The files that ship with the game, with paths such as "pictures/ui/button.svg".</summary>
public interface IAssets
{
    /// <summary>Opens a file; null if it doesn't exist.</summary>
    Stream? Open(string path);

    /// <summary>The paths of all files below a folder, in alphabetical order.</summary>
    IEnumerable<string> List(string folder);
}
