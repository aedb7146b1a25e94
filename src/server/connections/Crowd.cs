using System.Net;
using Microsoft.Extensions.Logging;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Connections;

/// <summary>All sessions: adds new ones, closes silent ones, and knows which belongs to which account.</summary>
/// <param name="hear">Called, on any thread, when a session has received something or was closed.</param>
/// <param name="logOut">Called for each session that was closed.</param>
sealed class Crowd(TimeProvider time, ILogger log, Action<Session> hear, Action<Session> logOut)
{
    /// <summary>How long a new connection may take to log in. Clients do so at once.</summary>
    static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(10);

    /// <summary>How long a user may take to log in again after a log-out; enough to look for a password.</summary>
    static readonly TimeSpan TimeToComeBack = TimeSpan.FromMinutes(10);

    /// <summary>How long a player may be silent. Clients send a keep-alive request at least every three minutes.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(4);

    static readonly TimeSpan TimeBetweenRollCalls = TimeSpan.FromSeconds(1);

    readonly Origins origins = new(time);
    readonly Origin thisProgram = new(Origin.ThisProgram, IPAddress.None, time);
    readonly List<Session> sessions = [];
    readonly Dictionary<long, Session> players = [];
    long lastRollCall;

    /// <summary>Whether the list contains a session that was closed.</summary>
    volatile bool hasGap;

    /// <summary>The largest number of sessions. When it is reached, the customers with the most sessions lose some.</summary>
    public int Places { get; set; } = 15_000;

    public IReadOnlyList<Session> Sessions => sessions;

    public Session? Find(long account) => players.GetValueOrDefault(account);

    /// <summary>Adds a client that runs within this program.</summary>
    public void Add(PipeConnection connection) => Add(connection, thisProgram);

    /// <summary>Adds a client from the network. It is never refused: if necessary, other sessions are closed.</summary>
    public void Add(PipeConnection connection, IPAddress address)
    {
        if (sessions.Count >= Places) MakeRoom();
        Add(connection, origins.Find(address));
    }

    public void Enter(Session session, SfsUser user, Account? account, string zone)
    {
        session.Enter(user, account, zone);
        if (account != null) players[account.Id] = session;
    }

    public void Exit(Session session)
    {
        if (session.Account is { } account) players.Remove(account.Id);
        session.Exit();
    }

    /// <summary>Starts all timeouts again after the computer was asleep. The silence wasn't the clients' fault.</summary>
    public void ForgiveSilence() => sessions.ForEach(session => session.LastHeard = time.GetTimestamp());

    /// <summary>Closes sessions that have been silent for too long, and removes closed ones.</summary>
    public void Advance()
    {
        if (time.GetElapsedTime(lastRollCall) >= TimeBetweenRollCalls)
        {
            lastRollCall = time.GetTimestamp();
            foreach (var session in sessions)
                if (!session.IsBusy && time.GetElapsedTime(session.LastHeard) > PatienceWith(session)) session.Close(ClosingReason.Idle);
        }
        while (hasGap) Forget();
    }

    void Add(PipeConnection connection, Origin origin)
    {
        var session = new Session(connection, origin, time);
        sessions.Add(session);
        origin.Sessions.Add(session);
        connection.Rang = () =>
        {
            if (!connection.IsOpen) hasGap = true;
            hear(session);
        };
        // Something may have arrived before the handler was set.
        connection.Rang();
    }

    void Forget()
    {
        hasGap = false;
        var gone = sessions.FindAll(session => !session.IsOpen);
        sessions.RemoveAll(session => !session.IsOpen);
        foreach (var session in gone)
        {
            logOut(session);
            session.Origin.Sessions.Remove(session);
            session.Origin.LastLeft = time.GetTimestamp();
        }
    }

    static TimeSpan PatienceWith(Session session) =>
        session.User != null ? LongestSilence : session.WasIn ? TimeToComeBack : TimeToLogIn;

    /// <summary>
    /// Decides which sessions stay open: first those in a match, then those with an account, then other users, and then the
    /// newest ones.
    /// </summary>
    static (bool, bool, bool, long) Claim(Session session) =>
        (session.Room != null, session.Account != null, session.User != null, session.Arrived);

    /// <summary>
    /// Closes one percent of the sessions, of the customers with the most. The remaining places are shared as if each customer
    /// got one place in turn until none are left. The households of a customer share its places in the same way.
    /// </summary>
    void MakeRoom()
    {
        log.LogWarning("The limit of {Count} sessions is reached. Customers with the most sessions lose some", Places);
        var inOrder = Share(origins.Present.GroupBy(origin => origin.Network).Select(
            customer => Share(customer.Select(origin => origin.Sessions.OrderByDescending(Claim)))));
        foreach (var session in inOrder.TakeLast(1 + Places / 100).ToArray()) session.Close(ClosingReason.Idle);
        Forget();
    }

    static IEnumerable<Session> Share(IEnumerable<IEnumerable<Session>> groups) =>
        groups.SelectMany(group => group.Index()).OrderBy(one => one.Index).Select(one => one.Item);
}
