namespace Zorvanta.Game.Kernel;

public static class MatchScenes
{
    /// <summary>The table. The match launcher leads there.</summary>
    public const string Match = "Match";

    /// <summary>Begins a match at once, without a log-in.</summary>
    public const string DebugMatch = "DebugMatch";
}
