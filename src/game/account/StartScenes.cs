namespace Zorvanta.Game.Account;

/// <summary>The scenes around the log-in.</summary>
public static class StartScenes
{
    public const string Preload = "Preload";

    /// <summary>Calls the server.</summary>
    public const string SetAtlas = "SetAtlas";

    public const string Login = "Login";

    /// <summary>Asks a player for what his account lacks. No way of the game leads there.</summary>
    public const string CompleteRegister = "CompleteRegister";

    /// <summary>For whoever has a version that the server doesn't know any more.</summary>
    public const string UpgradeApp = "UpgradeApp";
}
