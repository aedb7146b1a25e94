namespace Zorvanta.Game.Ui;

/// <summary>
/// The drawing order of the game's scenes, panels and other layers: higher ones cover lower ones. Inside a scene or panel, depths
/// only order its own objects.
/// </summary>
public static class Depths
{
    public const int Room = -1000;

    /// <summary>The depth of the first panel. Each further one is above those before.</summary>
    public const int Panels = 100;

    /// <summary>The menu of what to do with another player. It is above the chat, because it also opens there.</summary>
    public const int PlayerBubble = 260;

    public const int Chat = 250, Inactivity = 300, GalleryTabs = 300;
    public const int Blocker = 400, BadSignal = 400;
    public const int Notification = 500;
    public const int Toast = 600;
    public const int Curtain = 1000, Loading = 1100;
    public const int DeveloperConsole = 1200, Inspector = 2000;
}
