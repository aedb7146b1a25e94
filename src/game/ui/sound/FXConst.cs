namespace Zorvanta.Game.Ui;

/// <summary>The names of the sounds that aren't particular to the table or the slot machines.</summary>
public static class FXConst
{
    public const string BUTTON_PRESS_SOUND = "Button Press Sound";
    public const string BUY_ITEM = "Buy Item";
    public const string CHALLENGE_INVITATION = "Challenge Invitation";

    /// <summary>One coin that falls on others.</summary>
    public const string COIN = "Coin";

    public const string COLLECTING_CHIPS = "Collecting Chips";
    public const string DICE = "Dice";
    public const string LEVEL_UP = "Level Up";
    public const string LEVEL_UP_AFTER_MATCH = "Level Up After Match";
    public const string MATCH_LOSE_TIE = "Match Lose Tie";
    public const string MATCH_MATCHING = "Match Matching";
    public const string MATCH_STARTING = "Match Starting";
    public const string MATCH_WIN = "Match Win";
    public const string PAGE_TURN = "Page Turn";

    /// <summary>Another player at the table has said something.</summary>
    public const string PHRASE = "Phrase";

    public const string PRIVATE_CHAT_NOTIFICATION = "Private Chat Notification";

    /// <summary>A question has appeared while the player is looking at the table.</summary>
    public const string QUESTION = "Question";

    /// <summary>Loops until an opponent is found.</summary>
    public const string SEARCH_PLAYER = "Search Player";

    public const string TIME_RUNNING_OUT = "Time Running Out";
    public const string TIME_UP = "Time Up";
    public const string YOUR_TURN = "Your Turn";
}
