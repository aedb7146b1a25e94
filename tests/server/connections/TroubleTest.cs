using System.Net;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Server.Tests;

/// <summary>
/// Many clients do all the harm they can, while honest players log in from the same address and from another one.
/// </summary>
public sealed class TroubleTest : IDisposable
{
    const int Troublemakers = 220, Newcomers = 3, Accounts = 60;

    static readonly IPAddress TheirAddress = new([10, 0, 0, 1]), AnotherAddress = new([10, 0, 1, 1]);
    static readonly TimeSpan PauseBetweenTurns = TimeSpan.FromMilliseconds(2), LongestVisit = TimeSpan.FromSeconds(1);

    static readonly byte[] Handshake = Packet.Write(Message.System(SystemAction.Handshake));

    static readonly byte[] AskForPlayers = Packet.Write(Message.Request(
        ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = Enumerable.Range(1, 50).Select(id => $"{id}").ToArray() }));

    static readonly byte[] AskForTime = Packet.Write(Message.Request(ExtensionRequestTypes.SERVER_DATETIME_REQUEST, []));

    static readonly byte[] AskForAll = Packet.Write(Message.Request(ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST, []));

    /// <summary>The players that a newcomer sees in the lobby.</summary>
    static readonly string[] FirstPlayers = [.. Enumerable.Range(1, 10).Select(id => $"{id}")];

    static readonly byte[] Challenge = Packet.Write(Message.Request(
        ExtensionRequestTypes.CHALLENGE_PLAYER_REQUEST, new SfsSerializer().Serialize(new ChallengePlayerRequest
        {
            Id = "1",
            PlayerNames = ["", "Trouble0"],
            Venue = PassportVenue.NAME,
            GameModes = [PoolRules.FrenchMode, MatchRules.TwoPlayers],
        })));

    /// <summary>What a troublemaker does in each turn.</summary>
    static readonly Dictionary<string, Action<Troublemaker>> Habits = new()
    {
        ["ask for 50 players, again and again"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            one.Say(AskForPlayers);
            one.Read();
        },
        ["ask what time it is, again and again"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            one.Say([.. Enumerable.Repeat(AskForTime, 10)]);
            one.Read();
        },
        ["ask who is here, look at them and away again"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            one.Say(AskForAll, Look(true), Look(false));
            one.Read();
        },
        ["challenge each other"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            if (one.IsTime) one.Say(Challenge);
            one.Read();
        },
        ["ask and read nothing"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            one.Say(AskForPlayers);
        },
        ["ask, leave at once and come back"] = one =>
        {
            if (!one.IsTime) return;
            one.Leave();
            one.Come();
            one.Say(Handshake, one.Login, AskForPlayers, AskForPlayers, AskForPlayers);
        },
        ["try passwords"] = one =>
        {
            one.Come();
            if (one.IsTime) one.Say(Handshake, one.TryPassword(), Packet.Write(Message.System(SystemAction.Logout)));
            one.Read();
        },
        ["shake hands and say no more"] = one =>
        {
            if (one.Come()) one.Say(Handshake);
        },
        ["begin a message and never end it"] = one =>
        {
            if (one.Come()) one.Say(Handshake[..5]);
        },
        ["log in with an account each and stay"] = one =>
        {
            if (one.Come()) one.Say(Handshake, one.Login);
            one.Read();
        },
    };

    readonly LaborClock clock = new();
    readonly GameServer server;
    readonly Troublemaker[] crowd;

    public TroubleTest()
    {
        server = new(null, clock, NullLogger.Instance);
        crowd = [.. Enumerable.Range(0, Troublemakers).Select(number => new Troublemaker(server, number))];
        for (int number = 0; number < Accounts; number++)
            server.Players.Add(server.Accounts.Create($"Player{number}")!.Id, "man", new());
    }

    public static TheoryData<string> All => [.. Habits.Keys];

    public void Dispose() => server.Dispose();

    [Theory]
    [MemberData(nameof(All))]
    public void HonestPlayersAreStillAnsweredQuickly(string habit)
    {
        for (int turn = 0; turn < 100; turn++) Turn(Habits[habit]);

        foreach (var address in (IPAddress[])[TheirAddress, AnotherAddress])
        {
            double slowest = Enumerable.Range(0, Newcomers).Max(_ => Visit(address, Habits[habit]).TotalMilliseconds);
            Assert.InRange(slowest, 0, 50);
        }
        // Answers that clients don't read take little memory.
        Assert.All(server.Sessions, session => Assert.InRange(session.Untaken, 0, 100_000));
    }

    [Fact]
    public void RequestsOfDisconnectedClientsAreDropped()
    {
        Turn(one =>
        {
            one.Come();
            one.Say([Handshake, one.Login, .. Enumerable.Repeat(AskForPlayers, 200)]);
        });
        while (server.Sessions.Any(session => session.User == null)) Turn(_ => { });
        Turn(one => one.Leave());

        var left = clock.Now;
        while (server.Sessions.Count > 0) Turn(_ => { });
        Assert.InRange((clock.Now - left).TotalSeconds, 0, 3);
    }

    /// <summary>All log in with the same account, so that each login ends the session before it.</summary>
    [Fact]
    public void SessionsEndedByANewLoginLeaveTheQueue()
    {
        byte[] login = crowd[0].Login;
        for (int turn = 0; turn < 300; turn++)
        {
            Turn(one =>
            {
                if (one.Come()) one.Say([Handshake, login, .. Enumerable.Repeat(AskForTime, 10)]);
                one.Read();
            });
        }
        Assert.InRange(server.Sessions[0].Origin.Waiting.Count, 0, Troublemakers);
    }

    static byte[] Look(bool isOpen) => Packet.Write(Message.Request(
        ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST, new() { ["i"] = (string[])["1", "2", "3"], ["l"] = isOpen }));

    void Turn(Action<Troublemaker> habit)
    {
        Array.ForEach(crowd, habit);
        clock.Work(server.Advance);
        clock.Advance(PauseBetweenTurns);
    }

    /// <summary>Returns how long it takes to log in and to get the first answers.</summary>
    TimeSpan Visit(IPAddress from, Action<Troublemaker> habit)
    {
        var started = clock.Now;
        using var client = new SfsClient(clock);
        string token = server.Accounts.IssueToken(server.Accounts.FindByName($"Player{from.GetAddressBytes()[2]}")!);
        bool isDone = false;
        client.Connected += () => client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(token) });
        client.LoggedIn += _ => client.Request(ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = FirstPlayers });
        client.ExtensionResponse += (command, _) =>
        {
            isDone = command == ExtensionRequestTypes.SERVER_DATETIME_RESPONSE;
            if (!isDone) client.Request(ExtensionRequestTypes.SERVER_DATETIME_REQUEST, []);
        };
        client.Connect(Task.FromResult(server.Connect(from)), GameZone.Carambole);
        while (!isDone && clock.Now - started < LongestVisit)
        {
            while (client.ProcessNext()) { }
            Turn(habit);
        }
        return clock.Now - started;
    }

    sealed class Troublemaker(GameServer server, int number)
    {
        readonly string token = server.Accounts.IssueToken(server.Accounts.Create($"Trouble{number}")!);
        IConnection? connection;
        int turns;

        public byte[] Login => Packet.Write(Message.System(SystemAction.Login, new()
        {
            ["zn"] = GameZone.Carambole,
            ["un"] = "",
            ["p"] = new SfsObject { ["sessiontoken"] = new Encripter().Encode(token) },
        }));

        /// <summary>True in every 50th turn, but not for all troublemakers at once.</summary>
        public bool IsTime => ++turns % 50 == number % 50;

        public byte[] TryPassword() => Packet.Write(Message.System(SystemAction.Login, new()
        {
            ["zn"] = GameZone.Carambole,
            ["un"] = $"Player{turns}",
            ["p"] = new SfsObject { ["password"] = new Encripter().Encode("guess") },
        }));

        /// <summary>Connects unless connected already. Returns whether it did.</summary>
        public bool Come()
        {
            if (connection is { IsOpen: true }) return false;
            connection = server.Connect(TheirAddress);
            return true;
        }

        public void Say(params ReadOnlySpan<byte[]> packets)
        {
            foreach (byte[] packet in packets) connection?.Send(packet);
        }

        public void Read()
        {
            while (connection!.TryReceive(out _)) { }
        }

        public void Leave() => connection?.Dispose();
    }
}
