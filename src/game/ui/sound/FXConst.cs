namespace Zorvanta.Game.Ui;

/// <summary>The names of the platform's sounds.</summary>
public static class FXConst
{
    public const string MATCH_STARTING = "Match Starting";
    public const string YOUR_TURN = "Your Turn";
    public const string TIME_RUNNING_OUT = "Time Running Out";
    public const string TIME_UP = "Time Up";
    public const string LEVEL_UP_AFTER_MATCH = "Level Up After Match";
    public const string MATCH_WIN = "Match Win";
    public const string MATCH_LOSE_TIE = "Match Lose Tie";
    public const string COLLECTING_CHIPS = "Collecting Chips";
}
