using Zorvanta.Contract.Account;

namespace Zorvanta.Server;

/// <summary>A part of the server, such as accounts or chat, with the requests that it answers.</summary>
public interface IFeature
{
    /// <summary>
    /// Called once all features exist. What a feature needs earlier is a parameter of its constructor, so that a wrong order
    /// doesn't compile.
    /// </summary>
    void Register(Requests requests) { }

    /// <summary>Called all the time, after clients' requests were answered, for work that depends on the time.</summary>
    void Advance() { }

    /// <summary>Called when the server stops normally, but not when it is killed.</summary>
    void Stop() { }

    /// <summary>Called for every user who logs in, before the answer is sent. If it fails, the log-in fails.</summary>
    void OnLogin(Session session, LoginResult answer) { }

    /// <summary>Called when a user logs out or disconnects.</summary>
    void OnLogout(Session session) { }
}
