using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Tests.Matches;

/// <summary>
/// A client that plays matches: it follows the actions on a table of its own, shoots when it is its turn, and shoots for an
/// absent opponent. It does something wrong only when a test makes it.
/// </summary>
sealed class MatchPlayer
{
    static readonly ISfsSerializer Serializer = new SfsSerializer();

    readonly Table table;
    readonly string zone;
    readonly Random random;
    readonly Account account;
    readonly int coinsBefore;
    SfsRoom? room;
    SfsObject? comingBack;
    int asked;

    public MatchPlayer(Table table, string name, string zone = GameZone.Carambole, int seed = 1, int coins = 1000)
    {
        (this.table, this.zone, random) = (table, zone, new(seed));
        var accounts = table.Server.Accounts;
        bool isBack = accounts.FindByName(name) != null;
        account = accounts.FindByName(name) ?? accounts.Create(name)!;
        if (!isBack)
        {
            table.Server.Players.Add(account.Id, "man", new());
            table.Server.Coins.Change(account.Id, coins, "test");
        }
        Enter();
        coinsBefore = table.Server.Coins.Balance(account.Id);
    }

    public string Name => account.Name;

    /// <summary>Coins won since the player was created, less stakes.</summary>
    public int Gain => table.Server.Coins.Balance(account.Id) - coinsBefore;

    public long Points => table.Server.Players.Find(account.Id).scores.Find(score => score.zoneAlias == zone)?.amount ?? 0;

    public Guest Guest { get; private set; } = null!;

    /// <summary>The client's own table; null before the first match.</summary>
    public PoolMatch? Match { get; private set; }

    /// <summary>The fingerprints of the table after each action.</summary>
    public List<ulong> Hashes { get; } = [];

    /// <summary>The players whose last shot was made by a computer.</summary>
    public HashSet<string> Replaced { get; } = [];

    public string? Opponent { get; private set; }

    /// <summary>Whether to shoot like a computer opponent instead of at random.</summary>
    public bool IsSkilled { get; set; }

    /// <summary>The server's message about the end of the match; null while it goes on.</summary>
    public MatchEndedResponse? Ended { get; private set; }

    /// <summary>Whether the match is over, according to the client's own table or the server.</summary>
    public bool IsOver => Match?.IsOver == true || Ended is { Reason.Length: > 0 };

    public bool IsAtTable => Guest.Client.JoinedRooms.Count > 0;

    bool IsAlone => room!.FindUser(Opponent!) == null || IsHouse(Opponent!);

    /// <summary>Connects, and returns to a match that is still running.</summary>
    public void Enter()
    {
        Guest = table.Connect(zone: zone);
        Guest.Client.RoomJoined += SitDown;
        Guest.Client.ExtensionResponse += Receive;
        table.Login(Guest, Name, token: table.Server.Accounts.IssueToken(account));
        if (Guest.Answer!.IsPlayingMatch) Guest.Client.Request(ExtensionRequestTypes.REQUEST_ENTER_MATCH, []);
    }

    public void LookForMatch(string venue = PassportVenue.NAME, params string[] modes) => Guest.Client.Request(
        ExtensionRequestTypes.LIMBO, Serializer.Serialize(new LimboRequest { Venue = venue, GameModesA = [.. modes] }));

    public bool HasTurn => Match?.TurnPlayer.Username == Name;

    /// <summary>Does what is due next, once: shoots, or reports the result.</summary>
    /// <param name="change">Changes the player's shots.</param>
    public void Play(Action<ShotAction>? change = null)
    {
        if (!IsAtTable || Match == null || asked == Match.ActionCount) return;
        asked = Match.ActionCount;
        if (IsOver)
        {
            Report(Match.IsOver ? Match.Winner?.Username : Ended!.SecondPositionNames.Count == 0 ? null : Name);
        }
        else if (HasTurn)
        {
            var shot = CreateShot(change: change);
            Send(shot);
            Follow(shot);
        }
        else if (IsAlone)
        {
            SendFor(Opponent!, CreateShot());
        }
        else
        {
            asked = 0;
        }
    }

    /// <summary>A shot that the rules allow now, unless it is changed.</summary>
    public ShotAction CreateShot(int? id = null, Action<ShotAction>? change = null)
    {
        if (IsSkilled)
        {
            var found = Match!.FindShot(VenueConfiguration.Standard[0], Name, showsAim: false);
            (found.ownerName, found.IsSimulateAction) = (null, false);
            return Serializer.Normalize(found);
        }
        double angle = random.NextDouble() * 2 * Math.PI;
        var cueBall = Match!.Board.GetCueBall().Ball.pos;
        var shot = new ShotAction
        {
            Id = id ?? Match.ActionCount,
            x = Math.Cos(angle),
            y = Math.Sin(angle),
            force = 0.3 + 0.7 * random.NextDouble(),
            cueBallX = cueBall.x,
            cueBallY = cueBall.y,
        };
        change?.Invoke(shot);
        return Serializer.Normalize(shot);
    }

    /// <summary>Sends a shot to the server without playing it on the client's own table.</summary>
    public void Send(ShotAction shot) => Send(ExtensionRequestTypes.GAME_ACTION, shot);

    /// <summary>Sends a shot in the name of a player who should be absent.</summary>
    public void SendFor(string absent, ShotAction shot)
    {
        (shot.ownerName, shot.IsSimulateAction) = (absent, true);
        Send(ExtensionRequestTypes.GAME_SIMULATE_ACTION, shot);
    }

    /// <param name="winner">Null for a draw.</param>
    public void Report(string? winner)
    {
        string[] names = [Name, Opponent!];
        Request(ExtensionRequestTypes.MATCH_RESULT_REQUEST, Serializer.Serialize(new MatchResultRequest
        {
            FirstPositionNames = [.. names.Where(name => winner == null || name == winner)],
            SecondPositionNames = [.. names.Where(name => winner != null && name != winner)],
        }));
    }

    public void Request(string command, SfsObject? body = null) => Guest.Client.Request(command, body ?? [], room);

    void Send(string command, ShotAction shot) => Request(command, new()
    {
        ["AC"] = Serializer.Serialize(shot),
        ["MS"] = Serializer.Serialize(Match!.SnapStatus()),
    });

    bool IsHouse(string name) =>
        room!.Variables.Get<SfsArray>(RoomVariables.NFC_PLAYER_NAMES_PREFIX).Any(house => house.As<string>() == name);

    void SitDown(SfsRoom joined)
    {
        room = joined;
        string[] names = [.. Enumerable.Range(0, 2).Select(place =>
            room.Variables.Get<SfsObject>($"{RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX}{place}").Get<string>("username"))];
        Opponent = names.Single(name => name != Name);
        Match = new(zone, room.Variables.Get<string>(RoomVariables.GAME_MODE_PREFIX + "1"), names[0], names[1]);
        Ended = null;
        Hashes.Clear();
        Replaced.Clear();
        asked = 0;
        bool isRunning = room.Variables.Get<int>(RoomVariables.ACTION_BUFFER_SIZE) > 1 ||
            room.Variables.Get<bool>(RoomVariables.INITIAL_STATUS_SENT + Name);
        Request(isRunning ? ExtensionRequestTypes.REQUEST_MATCH_STATUS : ExtensionRequestTypes.GAME_INITIAL_ACTION_REQUEST);
    }

    void Receive(string command, SfsObject body)
    {
        switch (command)
        {
            case ExtensionRequestTypes.GAME_ACTION or ExtensionRequestTypes.GAME_SERVER_ACTION:
                Follow(Match!.Read(body));
                break;
            case ExtensionRequestTypes.MATCH_ENDED_RESPONSE:
                (Ended, asked) = (Serializer.Deserialize(new MatchEndedResponse(), body), 0);
                break;
            case ExtensionRequestTypes.REQUEST_CONNECTION_STATUS:
                Request(ExtensionRequestTypes.RESPONSE_CONNECTION_STATUS);
                break;
            case ExtensionRequestTypes.RESPONSE_MATCH_STATUS:
                // The real client goes on from the snapshot. This one replays all actions and compares the result with it.
                comingBack = body;
                Request(ExtensionRequestTypes.GAME_REQUEST_LOST_ACTIONS, new() { ["l"] = -1 });
                break;
            case ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS:
                foreach (var action in body.Get<SfsArray>("a")) Follow(Match!.Read(action.As<SfsObject>()));
                break;
        }
    }

    void Follow(ActionBase action)
    {
        if (action.Id != Match!.ActionCount) return;
        if (comingBack?.Get<SfsObject>("AC").Get<int>("I") == action.Id)
        {
            var status = Match.SnapStatus();
            if (action.Id > 0) Assert.Equal(Serializer.Serialize(status).ToJson(), comingBack.Get<SfsObject>("MS").ToJson());
            comingBack = null;
        }
        if (action.IsSimulateAction) Replaced.Add(Match.TurnPlayer.Username);
        else Replaced.Remove(Match.TurnPlayer.Username);
        Match.Play(action);
        Hashes.Add(Match.Hash);
    }
}
