using Zorvanta.Contract;

namespace Zorvanta.Game.Kernel;

/// <summary>Stores the game kind that was played last, with which the next start begins.</summary>
public static class LastGame
{
    const string FileName = "last-game";

    /// <summary>Returns the game kind played last, or carambole if there is none.</summary>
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
