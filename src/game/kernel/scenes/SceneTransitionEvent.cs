namespace Zorvanta.Game.Kernel;

/// <summary>The events that move the curtain between the scenes.</summary>
public static class SceneTransitionEvent
{
    public const string OPEN_ANIMATION = "SCENE_TRANSITION_OPEN_ANIMATION";
    public const string CLOSE_ANIMATION = "SCENE_TRANSITION_CLOSE_ANIMATION";
    public const string CLOSE_POSITION = "SCENE_TRANSITION_CLOSE_POSITION";
}
