using Microsoft.Extensions.Logging;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Serving;

namespace Zorvanta.Server.Connections;

/// <summary>Everybody who is connected: who gets a place, who has to go, and who plays with which account.</summary>
/// <param name="logOut">Called for everybody who goes.</param>
sealed class Crowd(TimeProvider time, ILogger log, Action<Session> logOut)
{
    const int MostSessions = 5000;

    /// <summary>Games do it at once.</summary>
    static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(10);

    /// <summary>For one who was logged in before; enough to look for a password.</summary>
    static readonly TimeSpan TimeToComeBack = TimeSpan.FromMinutes(10);

    /// <summary>Games that have nothing to say send a sign of life every three minutes.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(4);

    readonly List<Session> sessions = [];
    readonly Dictionary<long, Session> players = [];

    /// <summary>A new connection doesn't make undone what an account has cost.</summary>
    readonly Dictionary<long, UsualCost> costs = [];

    public IReadOnlyList<Session> Sessions => sessions;

    public Session? Find(long account) => players.GetValueOrDefault(account);

    public void Add(IConnection connection, Origin origin) => sessions.Add(new(connection, origin, time));

    /// <summary>One who comes from the network, where there may be more than the server has places for.</summary>
    public void Admit(IConnection connection, Origin origin)
    {
        if (sessions.Count < MostSessions || MakeRoom(origin)) Add(connection, origin);
        else connection.Dispose();
    }

    public void Enter(Session session, SfsUser user, Account? account, string zone)
    {
        session.Enter(user, account, zone, account == null ? null : costs.GetValueOrDefault(account.Id));
        if (account == null) return;
        players[account.Id] = session;
        costs[account.Id] = session.OwnCost;
    }

    public void Exit(Session session)
    {
        if (session.Account is { } account) players.Remove(account.Id);
        session.Exit();
    }

    /// <summary>The server has slept with its machine: that it heard nobody is not the clients' fault.</summary>
    public void ForgiveSilence() => sessions.ForEach(session => session.LastHeard = time.GetTimestamp());

    /// <summary>Who has said nothing for too long goes, and who has gone is forgotten.</summary>
    public void Advance()
    {
        foreach (var session in sessions)
        {
            if (!session.IsBusy && time.GetElapsedTime(session.LastHeard) > PatienceWith(session))
                session.Close(ClosingReason.Idle);
            if (!session.IsOpen) logOut(session);
        }
        sessions.RemoveAll(session => !session.IsOpen);
        if (costs.Count > 2 * MostSessions)
            foreach (long account in costs.Keys.Except(players.Keys).ToArray()) costs.Remove(account);
    }

    static TimeSpan PatienceWith(Session session) =>
        session.User != null ? LongestSilence : session.WasIn ? TimeToComeBack : TimeToLogIn;

    /// <summary>
    /// Without an account one has nothing to lose here. Of those the most crowded place gives up a connection, first one that
    /// hasn't logged in.
    /// </summary>
    bool MakeRoom(Origin newcomer)
    {
        log.LogWarning("All {Count} connections are taken. {Address} asks for another", MostSessions, newcomer.Address);
        var last = sessions.Where(session => session.Account == null && !session.Origin.IsThisProgram)
            .MaxBy(session => (session.Origin.Connections, session.User == null));
        if (last == null || last.Origin.Connections <= newcomer.Connections) return false;
        last.Close(ClosingReason.Idle);
        logOut(last);
        sessions.Remove(last);
        return true;
    }
}
