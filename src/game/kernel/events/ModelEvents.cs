namespace Zorvanta.Game.Kernel;

/// <summary>What a model tells the view that shows it.</summary>
public static class ModelEvents
{
    public const string CHANGE = "change";
    public const string SUBMIT = "submit";
    public const string CHANGE_PLAYER_EXTRA_INFO = "CHANGE_PLAYER_EXTRA_INFO";
    public const string HIDE_PLAYER_EXTRA_INFO = "HIDE_PLAYER_EXTRA_INFO";
}
