namespace Zorvanta.Game.Ui;

/// <summary>What a question can be about. When that ends, the question is closed.</summary>
public static class Question
{
    /// <summary>Whether to leave the match, or how to go on with it.</summary>
    public const string MATCH = "match";

    /// <summary>A draw that the opponent offers.</summary>
    public const string DRAW_OFFER = "draw offer";
}
