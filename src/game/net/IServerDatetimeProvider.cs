namespace Zorvanta.Game.Net;

/// <summary>The server's clock, for those who must not trust the one of this device.</summary>
public interface IServerDatetimeProvider
{
    void Request(Action<DateTime> callback);

    /// <summary>The server's answer: all who wait get it.</summary>
    void Add(DateTime datetime);
}
