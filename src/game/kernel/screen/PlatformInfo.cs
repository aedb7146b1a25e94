namespace Zorvanta.Game.Kernel;

/// <summary>What differs between a mouse and a touch screen.</summary>
public sealed class PlatformInfo(GameSettings settings)
{
    /// <summary>Whether the cue follows the mouse pointer, instead of being turned by touches.</summary>
    public bool CueFollowsPointer => !settings.TouchScreen;

    /// <summary>Whether the first text input of a panel gets the keyboard focus when the panel opens.</summary>
    public bool FocusesFirstInput => !settings.TouchScreen;
}
