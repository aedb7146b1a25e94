namespace Zorvanta.Game.Ui;

/// <summary>What lies over what in the whole game. Within a scene or a panel depths count among themselves.</summary>
public static class Depths
{
    public const int Room = -1000;

    /// <summary>That of the first panel; each further one lies over those before.</summary>
    public const int Panels = 100;

    /// <summary>What one can do with a player, also with one of the chat.</summary>
    public const int PlayerBubble = 260;

    public const int Chat = 250, Inactivity = 300, GalleryTabs = 300;
    public const int Blocker = 400, BadSignal = 400;
    public const int Notification = 500;
    public const int Toast = 600;
    public const int Curtain = 1000, Loading = 1100;
    public const int DeveloperConsole = 1200, Inspector = 2000;
}
