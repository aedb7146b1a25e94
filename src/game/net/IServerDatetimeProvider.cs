namespace Zorvanta.Game.Net;

/// <summary>Provides the server's time, where the clock of this computer can't be trusted.</summary>
public interface IServerDatetimeProvider
{
    void Request(Action<DateTime> callback);

    /// <summary>Passes the server's answer to all waiting callbacks.</summary>
    void Add(DateTime datetime);
}
