using Zorvanta.Contract.Account;

namespace Zorvanta.Server;

/// <summary>One subject of the server, such as accounts or chat, with the requests that it answers.</summary>
public interface IFeature
{
    /// <summary>
    /// The first moment when all features are there: a constructor takes as a parameter what it needs before, so that no
    /// wrong order of them compiles.
    /// </summary>
    void Register(Requests requests) { }

    /// <summary>Called after the requests of each turn, for what happens by time.</summary>
    void Advance() { }

    /// <summary>Called when the server stops in good order, and not when it is killed.</summary>
    void Stop() { }

    /// <summary>Called for every user who logs in, before the answer leaves.</summary>
    void OnLogin(Session session, LoginResult answer) { }

    /// <summary>Called when a user logs out or his connection ends.</summary>
    void OnLogout(Session session) { }
}
