namespace Zorvanta.Game.Kernel;

public sealed class PlatformInfo(GameSettings settings) : IPlatformInfo
{
    public bool IsSD => true;
    public bool IsWeb => false;
    public bool IsMobile => true;
    public bool IsIos => false;
    public bool IsAndroid => true;
    public bool IsWebPlayer => false;
    public bool IsEngineEditor => false;
    public bool IsFacebookIframe => false;
    public bool IsWebNotFacebookIframe => false;

    public bool CueFollowsPointer => !settings.TouchScreen;
    public bool FocusesFirstInput => !settings.TouchScreen;
}
