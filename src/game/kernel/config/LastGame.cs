using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>The game kind that was played last on this device: the next start begins with it.</summary>
public static class LastGame
{
    const string FileName = "last-game";

    /// <summary>Carambole for whoever has played none.</summary>
    public static string Find(string dataFolder)
    {
        try
        {
            string zone = OwnFiles.WhenFree(() => File.ReadAllText(Path.Combine(dataFolder, FileName)));
            return GameZone.All.Contains(zone) ? zone : GameZone.Carambole;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return GameZone.Carambole;
        }
    }

    public static void Keep(string dataFolder, string zone, Log log)
    {
        try
        {
            OwnFiles.CreateFolder(dataFolder);
            File.WriteAllText(Path.Combine(dataFolder, FileName), zone);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log.Warning($"The next start won't know which game was played last: {error.Message}");
        }
    }
}
