using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server.Matches;

/// <summary>
/// The server's own table of a match. It alone decides whose turn it is, which shots are allowed and who has won, whatever the
/// clients report. It computes each action on another thread and sends it to the clients.
/// </summary>
sealed class ServerTable
{
    static readonly ISfsSerializer Serializer = new SfsSerializer();

    /// <summary>
    /// Uses two threads at most: they are enough for thousands of matches, and the other processors are needed for the
    /// connections.
    /// </summary>
    static readonly TaskFactory Tables = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler);

    readonly PoolMatch match;
    readonly Room room;
    readonly MatchSeats seats;
    readonly ISet<Room> busyRooms;
    readonly List<SfsObject> actions = [];

    /// <summary>Hashes of the table's state after each action.</summary>
    readonly List<ulong> hashes = [];
    MatchStatus statusBeforeLast = new();
    Task? shot;

    /// <summary>The server's own shot that hasn't been sent to the clients yet.</summary>
    ShotAction? ownShot;

    /// <param name="mode">One of the game kind's modes.</param>
    /// <param name="played">The rack and, if the match is resumed, the actions that were played before the server
    /// stopped.</param>
    /// <param name="busyRooms">The rooms in which an action is being computed. The table adds and removes its own.</param>
    public ServerTable(string zone, string mode, MatchSeats seats, IReadOnlyList<SfsObject> played, ISet<Room> busyRooms)
    {
        (room, this.seats, this.busyRooms) = (seats.Room, seats, busyRooms);
        match = new(zone, mode, seats.All[0].Name, seats.All[1].Name);
        ActionBase[] known = [.. played.Select(match.Read)];
        foreach (var action in known) Keep(action);
        Start(() => Array.ForEach(known, Run));
    }

    /// <summary>All actions so far, in the format for the clients.</summary>
    public IReadOnlyList<SfsObject> Actions => actions;

    public int ActionCount => actions.Count;

    public MatchSeat TurnSeat => seats.All.First(seat => seat.Name == match.TurnPlayer.Username);

    public bool IsOver => match.IsOver;

    /// <summary>How long clients take to show the last shot. The server computes it much faster.</summary>
    public TimeSpan RollingTime => TimeSpan.FromSeconds(match.RollingTime);

    /// <summary>Null while the match runs, and after a draw.</summary>
    public MatchSeat? Winner => seats.All.FirstOrDefault(seat => seat.Name == match.Winner?.Username);

    /// <summary>Whether the last action has been computed.</summary>
    public bool HasComeToRest => shot!.IsCompleted;

    /// <summary>
    /// All actions with the hashes after them, for the log: they show where a client and the server began to differ.
    /// </summary>
    public string Story => string.Join('\n', actions.Zip(hashes, (action, hash) => $"{action.ToJson()} -> {hash:x}"));

    /// <summary>Creates the first action of a match, the rack.</summary>
    /// <param name="random">Decides the order of the balls and who breaks.</param>
    public static SfsObject Rack(string zone, IReadOnlyList<MatchSeat> seats, Random random) =>
        Serializer.Serialize(PoolRules.Rack(zone, seats[random.Next(seats.Count)].Name, random));

    public static ShotAction ReadShot(SfsObject body)
    {
        var action = Serializer.Normalize(Serializer.Deserialize(new ShotAction(), body.Get<SfsObject>("AC")));
        return action.Type == ShotAction.Code ? action : throw new SfsException($"\"{action.Type}\" is no shot.");
    }

    /// <summary>Plays a shot that a player has made.</summary>
    public void Play(Session session, ShotAction action, SfsObject body)
    {
        if (action.Id != actions.Count) throw new SfsException($"Shot {action.Id} was sent, but {actions.Count} is next.");
        if (!match.Board.IsAllowed(action))
        {
            throw new SfsException($"The rules don't allow {action}. The client's table: {body.Get<SfsObject>("MS").ToJson()}, "
                + $"the server's: {Serializer.Serialize(match.SnapStatus()).ToJson()}\n{Story}");
        }
        (action.ownerName, action.IsSimulateAction) = (null, false);
        Play(action);
        Send(ExtensionRequestTypes.GAME_ACTION, to => to != session);
    }

    /// <summary>Chooses and plays a shot for the player whose turn it is.</summary>
    /// <param name="id">The id of the match.</param>
    /// <param name="showsAim">Whether the clients have shown the aiming for this shot.</param>
    public void PlayByItself(Venue venue, string id, bool showsAim) => Start(() =>
    {
        var action = Serializer.Normalize(TurnSeat.IsHouse ? match.FindShot(venue, id, showsAim) : match.GetClockShot(id));
        Run(action);
        ownShot = action;
    });

    /// <summary>Ends the last action once it has been computed, and sends it if the server chose it.</summary>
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

    /// <summary>Sends all actions so far, and from now on each new one.</summary>
    public void SendActions(Session session)
    {
        Listen(session);
        foreach (var action in actions) session.Respond(ExtensionRequestTypes.GAME_ACTION, action, room);
    }

    /// <summary>Sends the last action and the state before it to a client that reconnects.</summary>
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
        // Only sent to clients that join later.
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

    /// <summary>Sends the last action to the clients that have loaded the match.</summary>
    void Send(string command, Func<Session, bool> isFor) => room.Send(
        Message.Response(command, actions[^1], room.Id), to => seats.Of(to).Listener == to && isFor(to));
}
