namespace Zorvanta.Game.Account;

public interface ISettingsManager
{
    /// <summary>None before the log-in.</summary>
    ISettings? Settings { get; }
}
