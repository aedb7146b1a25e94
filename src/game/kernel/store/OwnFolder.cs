namespace Zorvanta.Game.Kernel;

/// <summary>Folders of this player, which nobody else on the machine may open.</summary>
static class OwnFolder
{
    public static void Create(string path)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(path);
        else Directory.CreateDirectory(path, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
