namespace Zorvanta.Game.Startup;

/// <summary>Whether a log-out is under way: a second one must not log in twice.</summary>
public sealed class LogoutState
{
    public bool IsLoggingOut { get; set; }
}
