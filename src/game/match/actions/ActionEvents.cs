namespace Zorvanta.Game.Match;

public static class ActionEvents
{
    /// <summary>On the provider's own dispatcher: the action that the running turn waits for.</summary>
    public const string RESPONSE_ACTION = "response_action";

    /// <summary>In every context: the buffer has grown.</summary>
    public const string ACTION_ADDED_TO_BUFFER = "ACTION_ADDED_TO_BUFFER";
}
