using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>An online match between Ann and Bob: their devices, and the server between them.</summary>
sealed class Room : IMatchServer
{
    readonly SfsSerializer serializer = new();
    readonly Queue<(Table? To, string Cmd, SfsObject Data)> messages = [];
    readonly List<Table> tables = [];
    readonly List<SfsObject> actions = [];
    readonly int seed;
    SfsObject status = [];

    /// <param name="isBobNpc">Bob is a computer player, and Ann's device plays for him.</param>
    public Room(string zone, string mode, string venue = PassportVenue.NAME, bool isBobNpc = false, int seed = 1)
    {
        Zone = zone;
        this.seed = seed;
        Variables = new SfsObject
        {
            [RoomVariables.VENUE] = venue,
            [RoomVariables.GAME_MODE_PREFIX + 1] = mode,
            [RoomVariables.PLAYERS_MODE] = Players2Mode.NAME,
            [RoomVariables.NFC_PLAYER_NAMES_PREFIX] = isBobNpc ? new SfsArray { "Bob" } : new SfsArray(),
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + 0] = new SfsObject { ["username"] = "Ann" },
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + 1] = new SfsObject { ["username"] = "Bob" },
        };
        tables.Add(Ann = new Table(this, "Ann", seed));
        if (!isBobNpc) tables.Add(Bob = new Table(this, "Bob", seed + 1));
        Play(ExtensionRequestTypes.GAME_ACTION, OpeningBoard(new Random(seed)));
    }

    public string Zone { get; }
    public SfsObject Variables { get; }
    public Table Ann { get; }
    public Table? Bob { get; private set; }

    public void NextFrame()
    {
        foreach (var table in tables)
        {
            table.Get<ConnectionChecker>().ConfirmConnection();
            table.NextFrame();
        }
        while (messages.TryDequeue(out var message))
            foreach (var table in message.To == null ? tables : [message.To])
                table.Receive(message.Cmd, SfsObject.FromJson(message.Data.ToJson()));
    }

    /// <summary>Bob starts his program again in the middle of the match.</summary>
    public void RestartBob()
    {
        tables.Remove(Bob!);
        tables.Add(Bob = new Table(this, "Bob", seed + 2, isRunning: true));
    }

    /// <summary>All hear of it; whoever has played the action already passes over it.</summary>
    void Play(string cmd, ActionBase action)
    {
        actions.Add(serializer.Serialize(action));
        messages.Enqueue((null, cmd, actions[^1]));
    }

    void Play(string cmd, ResyncStatus played)
    {
        status = serializer.Serialize(played.matchStatus);
        Play(cmd, played.action);
    }

    StatusBoardAction OpeningBoard(Random random)
    {
        var board = new StatusBoardAction { startUsername = "Ann" };
        board.SetBallsStatus(Zone switch
        {
            GameZone.EightBall => PoolTable.EightBall(random).Balls,
            GameZone.NineBall => PoolTable.NineBall(random).Balls,
            _ => PoolTable.Carambole().Balls,
        });
        return board;
    }

    void IMatchServer.SendGameAction(ResyncStatus played) => Play(ExtensionRequestTypes.GAME_ACTION, played);

    void IMatchServer.SendRequestSimulateAction(ResyncStatus played) => Play(ExtensionRequestTypes.GAME_SERVER_ACTION, played);

    SfsUser? IMatchServer.FindPlayerOnRoom(string username) => new(1, username);

    void IMatchServer.Disconnect(string reason) => throw new InvalidOperationException($"Disconnected: {reason}");

    void IMatchServer.SendOptionalAction(ActionBase action, bool sendToMySelf) { }

    void IMatchServer.RequestInitialAction() { }

    void IMatchServer.RequestLostActions(int lastBufferActionId)
    {
        SfsArray lost = [.. actions.Skip(lastBufferActionId + 1)];
        messages.Enqueue((Bob, ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS, new SfsObject { ["a"] = lost }));
    }

    void IMatchServer.RequestMatchStatus()
    {
        var answer = new SfsObject { ["AC"] = actions[^1], ["MS"] = status };
        messages.Enqueue((Bob, ExtensionRequestTypes.RESPONSE_MATCH_STATUS, answer));
    }

    void IMatchServer.SendMatchStatus(SfsObject matchStatus) { }

    void IMatchServer.RequestMatchResult(MatchResultRequest result) { }

    void IMatchServer.RequestQuitMatch() { }

    void IMatchServer.RequestProposeDraw() { }

    void IMatchServer.RequestAcceptDraw() { }

    void IMatchServer.RequestRejectDraw() { }

    void IMatchServer.SendConnectionStatus() { }
}
