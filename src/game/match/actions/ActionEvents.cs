namespace Zorvanta.Game.Match;

public static class ActionEvents
{
    /// <summary>On the provider's own dispatcher: the action that the running turn waits for.</summary>
    public const string RESPONSE_ACTION = "response_action";

    /// <summary>In every context: the buffer has grown.</summary>
    public const string ACTION_ADDED_TO_BUFFER = "ACTION_ADDED_TO_BUFFER";

    /// <summary>
    /// Followed by its type, with the <see cref="Net.ObjectMessage"/>: another player's message that is no action of the game.
    /// </summary>
    public const string OTHER_ACTION = "OTHER_ACTION_";
}
