namespace Zorvanta.Game.Kernel;

/// <summary>How the player holds the game: by a pointer, or by touches.</summary>
public sealed class PlatformInfo(GameSettings settings)
{
    /// <summary>The cue is turned by the pointer, not by touches.</summary>
    public bool CueFollowsPointer => !settings.TouchScreen;

    /// <summary>The first text input of a panel takes the keyboard.</summary>
    public bool FocusesFirstInput => !settings.TouchScreen;
}
