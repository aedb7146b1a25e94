namespace Zorvanta.Game.Kernel;

/// <summary>The events that move the curtain between the scenes and its progress bar.</summary>
public static class SceneTransitionEvent
{
    public const string OPEN_ANIMATION = "SCENE_TRANSITION_OPEN_ANIMATION";
    public const string CLOSE_ANIMATION = "SCENE_TRANSITION_CLOSE_ANIMATION";
    public const string CLOSE_POSITION = "SCENE_TRANSITION_CLOSE_POSITION";
    public const string SHOW_PROGRESS_BAR = "SHOW_PROGRESS_BAR";
    public const string HIDE_PROGRESS_BAR = "HIDE_PROGRESS_BAR";
    public const string UPDATE_PROGRESS_BAR = "UPDATE_PROGRESS_BAR";
}
