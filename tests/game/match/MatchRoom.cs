/*
 * Acts in memory as the server for a match between two devices. Each seat is the IMatchServer of
 * its own device: the device's calls arrive there, played actions are added to the room's list,
 * and replies go into a queue. NextFrame first advances the devices that are in the room and then
 * delivers the queue. Because the room keeps the actions and the latest status, a device that
 * missed messages or was restarted can ask for them again.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>The server's side of one match room, and the devices that sit at it.</summary>
abstract class MatchRoom<TDevice> where TDevice : MatchDevice
{
    const string Id = "m1";

    readonly SfsSerializer serializer = new();
    /// <summary>
    /// The index of an action is its id. The opening action has index 0, and Store keeps the
    /// sequence without gaps.
    /// </summary>
    readonly List<SfsObject> actions = [];
    /// <summary>
    /// Messages wait here until the devices have finished their frame, so none arrives in the
    /// middle of the call that caused it.
    /// </summary>
    readonly Queue<(Seat To, string Cmd, SfsObject Data)> messages = [];
    readonly SfsRoom room = new(1, Id, 2);
    /// <summary>
    /// The state that came with the last stored action; empty as long as only the opening exists.
    /// </summary>
    SfsObject status = [];

    /// <param name="opening">The first action of the match.</param>
    /// <param name="npcs">Computer players, for whom the others' devices play.</param>
    protected MatchRoom(string venue, string mode, ActionBase opening, IEnumerable<string> npcs)
    {
        Variables[RoomVariables.VENUE] = venue;
        Variables[RoomVariables.GAME_MODE_PREFIX + 1] = mode;
        Variables[RoomVariables.PLAYERS_MODE] = Players2Mode.NAME;
        Variables[RoomVariables.MATCH_ID] = Id;
        Variables[RoomVariables.NFC_PLAYER_NAMES_PREFIX] = ListOf(npcs.Select(name => (SfsValue)name));
        Ann = Seat("ann", 0);
        Bob = Seat("bob", 1);
        actions.Add(serializer.Serialize(opening));

        Seat Seat(string username, int number)
        {
            Variables[RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + number] = new SfsObject { ["username"] = username };
            // Stays false until the player asks for the initial action.
            Variables[RoomVariables.INITIAL_STATUS_SENT + username] = false;
            return new Seat(this, username);
        }
    }

    public SfsObject Variables => room.Variables;

    /// <summary>What was played, as it came over the wire.</summary>
    public IReadOnlyList<SfsObject> Actions => actions;

    public Seat Ann { get; }
    public Seat Bob { get; }

    /// <summary>Whether messages get lost, as on a bad connection.</summary>
    public bool LosesMessages { get; set; }

    public void Advance(double seconds)
    {
        // Counts frames instead of adding up fractions: 0.5 seconds are exactly 30 frames, and a
        // part of a frame counts as a whole one.
        for (int frame = 0; frame < seconds * 60; frame++) NextFrame();
    }

    public virtual void NextFrame()
    {
        foreach (var seat in (Seat[])[Ann, Bob])
            if (seat.IsInRoom) seat.Device.NextFrame();
        // Replies that a device causes while it receives are delivered in the same frame. A
        // message to someone who has left is taken out and dropped.
        while (messages.TryDequeue(out var message))
            if (message.To.IsInRoom) message.To.Device.Receive(message.Cmd, message.Data);
    }

    protected abstract TDevice CreateDevice(string username, IMatchServer server);

    void Send(Seat to, string cmd, SfsObject data)
    {
        // The detour through JSON gives the receiver its own copy, as a real connection would. A
        // lost message is gone, but the action it carried remains stored and can be requested
        // again.
        if (!LosesMessages) messages.Enqueue((to, cmd, SfsObject.FromJson(data.ToJson())));
    }

    void SendAll(string cmd, SfsObject data)
    {
        Send(Ann, cmd, data);
        Send(Bob, cmd, data);
    }

    static SfsArray ListOf(IEnumerable<SfsValue> values) => [.. values];

    bool Store(ResyncStatus played)
    {
        // Accepts only the next id. With the opening alone the count is 1, so action 1 is stored;
        // if the other device reports action 1 too, the count is 2 and the repetition is neither
        // stored nor sent on.
        if (played.action.Id != actions.Count) return false;
        actions.Add(serializer.Serialize(played.action));
        status = serializer.Serialize(played.matchStatus);
        return true;
    }

    public sealed class Seat(MatchRoom<TDevice> match, string username) : IMatchServer
    {
        /// <summary>Null until the player joins for the first time.</summary>
        public TDevice Device { get; private set; } = null!;

        public SfsUser User { get; } = new(1, username);
        public bool IsInRoom { get; private set; }
        public string? DisconnectReason { get; private set; }
        public MatchResultRequest? Result { get; private set; }

        string Username => User.Name;
        Seat Other => this == match.Ann ? match.Bob : match.Ann;

        /// <summary>Joins the match, or returns to it after a restart of the program.</summary>
        public void Join()
        {
            // Each call creates a new device, so after a restart nothing remains of the old
            // program's memory.
            Device = match.CreateDevice(Username, this);
            IsInRoom = true;
            // Tells the joining device how many actions exist, so it must be set before RoomJoined
            // is sent.
            match.Variables[RoomVariables.ACTION_BUFFER_SIZE] = match.actions.Count;
            Device.Line.RoomJoined.Send(match.room);
            if (Other.IsInRoom) Other.Device.Line.UserEntered.Send(User);
        }

        /// <summary>Ends the program. The opponent is notified that the user left.</summary>
        public void Leave()
        {
            // Cleared before the signal, so that an opponent who looks for this player in response
            // no longer finds them. The opponent must have joined at least once, since there is no
            // device before that.
            IsInRoom = false;
            Other.Device.Line.UserLeft.Send(User);
        }

        public void SendGameAction(ResyncStatus resyncStatus)
        {
            // Goes only to the opponent, as the sender has already played the action.
            if (match.Store(resyncStatus)) match.Send(Other, ExtensionRequestTypes.GAME_ACTION, match.actions[^1]);
        }

        public void SendRequestSimulateAction(ResyncStatus resyncStatus)
        {
            // Goes to both, so the sender too receives the action from the server.
            if (match.Store(resyncStatus)) match.SendAll(ExtensionRequestTypes.GAME_SERVER_ACTION, match.actions[^1]);
        }

        public void RequestInitialAction()
        {
            match.Variables[RoomVariables.INITIAL_STATUS_SENT + Username] = true;
            match.Send(this, ExtensionRequestTypes.GAME_ACTION, match.actions[0]);
        }

        /// <summary>
        /// Sends all actions after the given id: if 0 to 4 are stored and the device has 2, it gets
        /// 3 and 4. With -1 it gets the whole match.
        /// </summary>
        public void RequestLostActions(int lastBufferActionId) =>
            match.Send(this, ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS, new SfsObject
            {
                ["a"] = ListOf(match.actions.Skip(lastBufferActionId + 1).Select(action => (SfsValue)action)),
            });

        /// <summary>
        /// Store replaces both parts together, so the status belongs to the action sent with it.
        /// </summary>
        public void RequestMatchStatus() =>
            match.Send(this, ExtensionRequestTypes.RESPONSE_MATCH_STATUS, new SfsObject
            {
                ["AC"] = match.actions[^1],
                ["MS"] = match.status,
            });

        public void RequestMatchResult(MatchResultRequest result)
        {
            // Each seat is answered once, and further requests change nothing. The two seats ask
            // and are answered separately.
            if (Result != null) return;
            Result = result;
            bool isDraw = result.SecondPositionNames.Count == 0;
            string venueName = match.Variables.Get<string>(RoomVariables.VENUE);
            int bet = VenueConfiguration.Standard.First(venue => venue.Name == venueName).Bet;
            // At a bet of 100 the places earn 100 and 20 points, and a winner gets 150 coins and a
            // loser 0. In a draw both names have to be in the first position for both to get
            // coins.
            match.Send(this, ExtensionRequestTypes.MATCH_ENDED_RESPONSE, match.serializer.Serialize(new MatchEndedResponse
            {
                MatchId = Id,
                FirstPositionNames = result.FirstPositionNames,
                SecondPositionNames = result.SecondPositionNames,
                Points = [.. new[] { 0, 1 }.Select(place => MatchEarnings.Points(bet, 2, isCouples: false, isDraw, place))],
                Coins = result.FirstPositionNames.Contains(Username)
                    ? MatchEarnings.FirstPositionCoins(bet, 2, isCouples: false, isDraw) : 0,
            }));
        }

        public bool IsSeatedAt(SfsRoom table) => IsInRoom;

        public SfsUser? FindPlayerOnRoom(string username)
        {
            var seat = username == Username ? this : Other;
            return seat.IsInRoom ? seat.User : null;
        }

        public void Disconnect(string reason) => DisconnectReason = reason;

        /// <summary>
        /// Reaches the opponent at once, without the queue: it is not stored, and LosesMessages
        /// does not affect it.
        /// </summary>
        public void SendOptionalAction(ActionBase action) =>
            Other.Device.Line.ObjectReceived.Send(new(Username, match.serializer.Serialize(action)));

        public void RequestProposeDraw() => match.Send(Other, ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE, []);

        public void RequestAcceptDraw() => match.SendAll(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE, []);

        public void RequestRejectDraw() => match.SendAll(ExtensionRequestTypes.DRAW_REJECT_RESPONSE, []);

        public void RequestQuitMatch() { }

        public void SendConnectionStatus() { }
    }
}
