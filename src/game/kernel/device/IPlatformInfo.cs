namespace Zorvanta.Game.Kernel;

/// <summary>
/// Where the program runs. The first answers are those of the mobile build, whose rules the game follows; below them
/// stands, choice by choice, what a desktop does otherwise.
/// </summary>
public interface IPlatformInfo
{
    bool IsSD { get; }
    bool IsWeb { get; }
    bool IsMobile { get; }
    bool IsIos { get; }
    bool IsAndroid { get; }
    bool IsWebPlayer { get; }
    bool IsEngineEditor { get; }
    bool IsFacebookIframe { get; }
    bool IsWebNotFacebookIframe { get; }

    /// <summary>The cue is turned by the pointer, not by touches.</summary>
    bool CueFollowsPointer { get; }

    /// <summary>The first text input of a panel takes the keyboard.</summary>
    bool FocusesFirstInput { get; }
}
