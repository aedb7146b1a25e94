namespace Zorvanta.Game.Startup;

/// <summary>Remembers whether a log-out is in progress, so that a second one doesn't log in a second guest.</summary>
public sealed class LogoutState
{
    public bool IsLoggingOut { get; set; }
}
