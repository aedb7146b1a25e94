using System.Net;
using Microsoft.Extensions.Logging;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Connections;

/// <summary>Everybody who is connected: who gets a place, who has to go, and who plays with which account.</summary>
/// <param name="hear">Called, on any thread, when there are news of somebody.</param>
/// <param name="logOut">Called for everybody who goes.</param>
sealed class Crowd(TimeProvider time, ILogger log, Action<Session> hear, Action<Session> logOut)
{
    /// <summary>Games do it at once.</summary>
    static readonly TimeSpan TimeToLogIn = TimeSpan.FromSeconds(10);

    /// <summary>For one who was logged in before; enough to look for a password.</summary>
    static readonly TimeSpan TimeToComeBack = TimeSpan.FromMinutes(10);

    /// <summary>Games that have nothing to say send a sign of life every three minutes.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(4);

    static readonly TimeSpan TimeBetweenRollCalls = TimeSpan.FromSeconds(1);

    readonly Origins origins = new(time);
    readonly Origin thisProgram = new(Origin.ThisProgram, IPAddress.None, time);
    readonly List<Session> sessions = [];
    readonly Dictionary<long, Session> players = [];
    long lastRollCall;

    /// <summary>Whether somebody has gone who is still in the list.</summary>
    volatile bool hasGap;

    /// <summary>When all are taken, those who have the most give up some.</summary>
    public int Places { get; set; } = 15_000;

    public IReadOnlyList<Session> Sessions => sessions;

    public Session? Find(long account) => players.GetValueOrDefault(account);

    /// <summary>Takes in the player at this machine.</summary>
    public void Add(PipeConnection connection) => Add(connection, thisProgram);

    /// <summary>Takes in somebody from the network. Nobody is turned away: others make room for him.</summary>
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

    /// <summary>The server has slept with its machine: that it heard nobody is not the clients' fault.</summary>
    public void ForgiveSilence() => sessions.ForEach(session => session.LastHeard = time.GetTimestamp());

    /// <summary>Who has said nothing for too long goes, and who has gone is forgotten.</summary>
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
        // What came before anybody listened.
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

    /// <summary>Those who play keep their places, then those with an account, and those who came last.</summary>
    static (bool, bool, bool, long) Claim(Session session) =>
        (session.Room != null, session.Account != null, session.User != null, session.Arrived);

    /// <summary>
    /// The customers with the most connections give up some. It is as if each had been given one place, then each a second
    /// one, and so on until there were none left; what a customer got, his households have shared in the same way.
    /// </summary>
    void MakeRoom()
    {
        log.LogWarning("All {Count} places are taken. Those who have the most give up some", Places);
        var inOrder = Share(origins.Present.GroupBy(origin => origin.Network).Select(
            customer => Share(customer.Select(origin => origin.Sessions.OrderByDescending(Claim)))));
        foreach (var session in inOrder.TakeLast(1 + Places / 100).ToArray()) session.Close(ClosingReason.Idle);
        Forget();
    }

    static IEnumerable<Session> Share(IEnumerable<IEnumerable<Session>> groups) =>
        groups.SelectMany(group => group.Index()).OrderBy(one => one.Index).Select(one => one.Item);
}
