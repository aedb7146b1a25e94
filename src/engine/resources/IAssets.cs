namespace Zorvanta.Engine.Resources;

/// <summary>The files that ship with the game, by paths such as "pictures/ui/button.svg".</summary>
public interface IAssets
{
    /// <summary>The file's contents; none when there is no such file.</summary>
    Stream? Open(string path);

    /// <summary>The paths of the files below a folder, in alphabetical order.</summary>
    IEnumerable<string> List(string folder);
}
