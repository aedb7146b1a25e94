namespace Zorvanta.Game.Match;

public static class GameFlowEvents
{
    /// <summary>The match is over; carries the <see cref="MatchFinishInfo"/>.</summary>
    public const string GAME_COMUNICATE_FINISH_MATCH = "GAME_COMUNICATE_FINISH_MATCH";
}
