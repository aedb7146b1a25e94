using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>
/// The server's own table of a match, which alone says whose turn it is, what may be played and who has won, whatever the
/// devices tell. It plays each action beside the server's turns, and tells all of them to the devices.
/// </summary>
sealed class ServerTable
{
    static readonly ISfsSerializer Serializer = new SfsSerializer();

    /// <summary>Two processors are enough for thousands of matches; the others are for the connections.</summary>
    static readonly TaskFactory Tables = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler);

    readonly PoolMatch match;
    readonly Room room;
    readonly MatchSeats seats;
    readonly ISet<Room> busyRooms;
    readonly List<SfsObject> actions = [];

    /// <summary>The fingerprints of the table after each action.</summary>
    readonly List<ulong> hashes = [];
    MatchStatus statusBeforeLast = new();
    Task? shot;

    /// <summary>What the table has played by itself, and the devices still have to hear.</summary>
    ShotAction? ownShot;

    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="played">The rack, and whatever was played before the server stopped.</param>
    /// <param name="busyRooms">The table's own is among them while an action is played.</param>
    public ServerTable(string zone, string mode, MatchSeats seats, IReadOnlyList<SfsObject> played, ISet<Room> busyRooms)
    {
        (room, this.seats, this.busyRooms) = (seats.Room, seats, busyRooms);
        match = new(zone, mode, seats.All[0].Name, seats.All[1].Name);
        ActionBase[] known = [.. played.Select(match.Read)];
        foreach (var action in known) Keep(action);
        Start(() => Array.ForEach(known, Run));
    }

    /// <summary>All that was played, as the devices get it.</summary>
    public IReadOnlyList<SfsObject> Actions => actions;

    public int ActionCount => actions.Count;

    public MatchSeat TurnSeat => seats.All.First(seat => seat.Name == match.TurnPlayer.Username);

    public bool IsOver => match.IsOver;

    /// <summary>How long the last shot goes on before the players' eyes; here it is over at once.</summary>
    public TimeSpan RollingTime => TimeSpan.FromSeconds(match.RollingTime);

    /// <summary>Nobody while the match runs, and in a draw.</summary>
    public MatchSeat? Winner => seats.All.FirstOrDefault(seat => seat.Name == match.Winner?.Username);

    /// <summary>Whether the last action is played to its end.</summary>
    public bool HasComeToRest => shot!.IsCompleted;

    /// <summary>All that was played, to find out later who was wrong.</summary>
    public string Story => string.Join('\n', actions.Zip(hashes, (action, hash) => $"{action.ToJson()} -> {hash:x}"));

    /// <summary>What a new match begins with.</summary>
    /// <param name="random">Draws the rack, and who breaks.</param>
    public static SfsObject Rack(string zone, IReadOnlyList<MatchSeat> seats, Random random) =>
        Serializer.Serialize(PoolRules.Rack(zone, seats[random.Next(seats.Count)].Name, random));

    public static ShotAction ReadShot(SfsObject body)
    {
        var action = Serializer.Normalize(Serializer.Deserialize(new ShotAction(), body.Get<SfsObject>("AC")));
        return action.Type == ShotAction.Code ? action : throw new SfsException($"\"{action.Type}\" is no shot.");
    }

    /// <summary>A player's own shot.</summary>
    public void Play(Session session, ShotAction action, SfsObject body)
    {
        if (action.Id != actions.Count) throw new SfsException($"Shot {action.Id} comes in place of {actions.Count}.");
        if (!match.Board.IsAllowed(action))
        {
            throw new SfsException($"The rules don't allow {action}. His table: {body.Get<SfsObject>("MS").ToJson()}, "
                + $"the server's: {Serializer.Serialize(match.SnapStatus()).ToJson()}\n{Story}");
        }
        (action.ownerName, action.IsSimulateAction) = (null, false);
        Play(action);
        Send(ExtensionRequestTypes.GAME_ACTION, to => to != session);
    }

    /// <summary>Plays for whoever has the turn.</summary>
    /// <param name="id">The match's.</param>
    /// <param name="showsAim">A device has shown the players how this shot is aimed.</param>
    public void PlayByItself(Venue venue, string id, bool showsAim) => Start(() =>
    {
        var action = Serializer.Normalize(match.FindShot(venue, id, showsAim));
        Run(action);
        ownShot = action;
    });

    /// <summary>Lets the players go on when the balls have come to rest.</summary>
    public void Finish()
    {
        room.IsBusy = false;
        busyRooms.Remove(room);
        shot!.GetAwaiter().GetResult();
        foreach (var seat in seats.All) seat.Score = match.GetScore(seat.Name);
        if (ownShot == null) return;
        Keep(ownShot);
        Send(ExtensionRequestTypes.GAME_SERVER_ACTION, _ => true);
        ownShot = null;
    }

    /// <summary>Sends what was played so far, and from now on what comes.</summary>
    public void SendActions(Session session)
    {
        Listen(session);
        foreach (var action in actions) session.Respond(ExtensionRequestTypes.GAME_ACTION, action, room);
    }

    /// <summary>For one who comes back: the last action and the table before it.</summary>
    public void SendStatus(Session session)
    {
        Listen(session);
        session.Respond(ExtensionRequestTypes.RESPONSE_MATCH_STATUS, new SfsObject
        {
            ["AC"] = actions[^1],
            ["MS"] = Serializer.Serialize(statusBeforeLast),
        }, room);
    }

    public void SendLostActions(Session session, int lastId)
    {
        SfsArray lost = [.. actions.Skip(lastId + 1).Select(action => (SfsValue)action)];
        session.Respond(ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS, new SfsObject { ["a"] = lost }, room);
    }

    void Play(ActionBase action)
    {
        Keep(action);
        Start(() => Run(action));
    }

    void Keep(ActionBase action)
    {
        actions.Add(Serializer.Serialize(Serializer.Normalize(action)));
        // Only those who join read it.
        room.Variables[RoomVariables.ACTION_BUFFER_SIZE] = actions.Count;
    }

    void Start(Action play)
    {
        room.IsBusy = true;
        busyRooms.Add(room);
        shot = Tables.StartNew(play);
    }

    void Run(ActionBase action)
    {
        statusBeforeLast = match.SnapStatus();
        match.Play(action);
        hashes.Add(match.Hash);
    }

    void Listen(Session session)
    {
        var seat = seats.Of(session);
        seat.Listener = session;
        room.Variables[RoomVariables.INITIAL_STATUS_SENT + seat.Name] = true;
    }

    /// <summary>Sends the last action to those whose tables stand.</summary>
    void Send(string command, Func<Session, bool> isFor) => room.Send(
        Message.Response(command, actions[^1], room.Id), to => seats.Of(to).Listener == to && isFor(to));
}
