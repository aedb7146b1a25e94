namespace Zorvanta.Game.Account;

/// <summary>The scenes around the log-in.</summary>
public static class StartScenes
{
    public const string Preload = "Preload";

    /// <summary>Connects to the server.</summary>
    public const string SetAtlas = "SetAtlas";

    public const string Login = "Login";

    /// <summary>Asks for data that is missing in the player's account. The game itself never opens this scene.</summary>
    public const string CompleteRegister = "CompleteRegister";

    /// <summary>Shown if the server no longer supports this version of the game.</summary>
    public const string UpgradeApp = "UpgradeApp";
}
