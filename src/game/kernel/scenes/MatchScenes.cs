namespace Zorvanta.Game.Kernel;

public static class MatchScenes
{
    /// <summary>The table.</summary>
    public const string Match = "Match";

    /// <summary>Starts an offline match at once, without a log-in.</summary>
    public const string DebugMatch = "DebugMatch";
}
