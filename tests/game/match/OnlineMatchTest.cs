/*
 * Checks that two clients in one simulated room keep the same counting match in step, and that
 * they cope with lost messages, absent players, bad input and cancelled matches. Most tests start
 * with Begin, act on the devices of Ann and Bob, and call Advance on the room so that messages and
 * timers can take effect. Ann has the first turn. A match ends once the sum reaches or passes 10,
 * and whoever makes that move wins. Two tests differ: one runs the whole game against its server,
 * another sets up the room itself because a player's choice must be known before joining.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

public sealed class OnlineMatchTest
{
    /// <summary>
    /// Names given here are seats played by the computer, so Bob joins as a person just when there
    /// are none. The 0.8 seconds let the match begin, and Ann can play as soon as this returns.
    /// </summary>
    static CountingRoom Begin(params string[] npcs)
    {
        var room = new CountingRoom(npcs);
        room.Ann.Join();
        if (npcs.Length == 0) room.Bob.Join();
        room.Advance(0.8);
        return room;
    }

    [Fact]
    public void TwoDevicesPlayTheSameMatchToTheSameResult()
    {
        var room = Begin();
        var (ann, bob) = (room.Ann.Device, room.Bob.Device);
        // Each device regards its own player as the human and the other as an online user, so the
        // same seat has a different kind on each side.
        Assert.True(ann.TurnPlayer.IsHuman());
        Assert.True(bob.TurnPlayer.IsOnlineUser());

        // 1/3 has more digits than are sent. Both clients must go on with the number as it was sent.
        ann.Play(1 / 3d);
        room.Advance(0.3);
        bob.Play(4);
        room.Advance(0.3);
        Assert.Equal(4.333333333333333, ann.Sum);
        // Compared without a tolerance, because even a tiny difference in rounding would let the
        // two sums drift apart.
        Assert.Equal(ann.Sum, bob.Sum);

        // 4.33 + 6 passes 10, so the match ends without the sum hitting 10 exactly.
        ann.Play(6);
        room.Advance(0.3);
        foreach (var seat in (CountingRoom.Seat[])[room.Ann, room.Bob])
        {
            Assert.Equal(["ann"], seat.Result!.FirstPositionNames);
            Assert.Equal(["bob"], seat.Result.SecondPositionNames);
        }
        // Both have staked 500 coins; 500 points are the second level, 100 the first.
        Assert.Equal((-500 + 750, 2), (ann.Player!.Coins, ann.Player.Level));
        Assert.Equal((-500, 1), (bob.Player!.Coins, bob.Player.Level));
    }

    [Fact]
    public void ADevicePlaysForAComputerSeatOnce()
    {
        var room = Begin("bob");
        room.Ann.Device.Play(2);
        room.Advance(0.5);
        // 2 + 1 = 3. A second move for Bob's seat would make the sum 4.
        Assert.Equal(3, room.Ann.Device.Sum);
        Assert.Equal("ann", room.Ann.Device.TurnPlayer.Username);
    }

    [Fact]
    public void TheOpponentsClientPlaysForAPlayerUntilTheyReturn()
    {
        var room = Begin();
        room.Ann.Device.Play(2);
        room.Advance(0.3);
        room.Bob.Leave();
        room.Advance(1.5);
        // Bob is away, so the third point can come only from Ann's client, which plays 1 in his
        // place.
        Assert.Equal(3, room.Ann.Device.Sum);

        room.Bob.Join();
        room.Advance(0.5);
        // Played while the other device still catches up.
        room.Ann.Device.Play(2);
        // Long enough for a substitute move to show: Bob was replaced within 1.5 seconds before.
        // The sum staying at 3 + 2 = 5 proves that Ann's client has handed the seat back.
        room.Advance(5);
        Assert.Equal((5, "bob"), (room.Ann.Device.Sum, room.Ann.Device.TurnPlayer.Username));
        Assert.Equal((5, "bob"), (room.Bob.Device.Sum, room.Bob.Device.TurnPlayer.Username));
        // 5 + 5 = 10, so Bob wins with a move of his own after returning.
        room.Bob.Device.Play(5);
        room.Advance(0.3);
        Assert.Equal(["bob"], room.Ann.Result!.FirstPositionNames);
        Assert.Equal(["bob"], room.Bob.Result!.FirstPositionNames);
    }

    [Fact]
    public void AnInvalidMatchStatusMakesTheClientReconnect()
    {
        var room = Begin();
        room.Ann.Device.Play(2);
        room.Advance(0.3);
        // Bob rejoins while messages get lost, so the room's own answer can't bring him up to date
        // before the invalid status below is handed to his device.
        room.LosesMessages = true;
        room.Bob.Leave();
        room.Bob.Join();
        room.Advance(0.5);

        var nonsense = new SfsSerializer().Serialize(new CountAction { Id = int.MaxValue });
        room.Bob.Device.Receive(
            ExtensionRequestTypes.RESPONSE_MATCH_STATUS, new() { ["AC"] = nonsense, ["MS"] = new SfsObject() });
        // The bad status is reported at once as a warning, not thrown. The disconnection follows
        // within the next 10 seconds.
        Assert.Single(room.Bob.Device.Log.Warnings);
        room.Advance(10);
        Assert.Equal(DisconnectionTypes.GAME_ERROR, room.Bob.DisconnectReason);
    }

    [Fact]
    public void LostActionsAreRequestedWhenTheNextOneArrives()
    {
        var room = Begin("bob");
        // Ann's move counts at her own device immediately, but the computer's reply doesn't reach
        // her, so her sum stays at 2.
        room.LosesMessages = true;
        room.Ann.Device.Play(2);
        room.Advance(1.5);
        Assert.Equal(2, room.Ann.Device.Sum);
        room.LosesMessages = false;
        // Puts a later action straight into Ann's provider to reveal that something is missing.
        // The sum then rises from 2 to 3 and the turn is Ann's again, so the computer's lost move
        // has been fetched.
        room.Ann.Device.Get<ActionProvider>().AddSilentAction(new CountAction { Id = 3 });
        room.Advance(0.3);
        Assert.Equal((3, "ann"), (room.Ann.Device.Sum, room.Ann.Device.TurnPlayer.Username));
    }

    [Fact]
    public void AnIdlePlayerIsAskedOnceWhetherTheyAreThere()
    {
        var room = Begin();
        var ann = room.Ann.Device;
        // Ann does nothing for a whole turn, so 1 is played for her. It must reach Bob's device as
        // well.
        room.Advance(CountTurn.Time / 1000d);
        Assert.Equal((1, 1), (ann.Sum, room.Bob.Device.Sum));
        room.Bob.Device.Play(1);
        // The extra 0.3 seconds let Bob's move arrive before Ann's next turn starts to run out.
        room.Advance(0.3 + CountTurn.Time / 1000d);
        Assert.Equal(2, ann.Get<TurnTimeManager>().CountConsecutiveTimeout());
        // Two timeouts in a row, but one question: the second timeout must not ask again.
        Assert.Single(ann.Events, MatchDevice.Asleep);

        room.Bob.Device.Play(1);
        room.Advance(0.3);
        ann.Play(1);
        // A move that the player makes herself resets the count, so timeouts add up only while
        // they follow one another.
        Assert.Equal(0, ann.Get<TurnTimeManager>().CountConsecutiveTimeout());
        // A turn lasts a little longer at the opponent's client, so that it runs out at the player's own.
        Assert.DoesNotContain(FXConst.TIME_UP, room.Bob.Device.Events);
    }

    [Fact]
    public void AnActionThatCannotBeAppliedEndsTheConnection()
    {
        var room = Begin();
        var ann = room.Ann.Device;
        // A match that is under way can't begin again. The failure shows at once, without any time
        // passing: one logged error, and the connection is closed with its own reason.
        ann.Get<ActionProvider>().AddSilentAction(new BeginAction { Id = 1 });
        Assert.Single(ann.Log.Errors);
        Assert.Equal(DisconnectionTypes.ACTION_ERROR, room.Ann.DisconnectReason);
    }

    [Fact]
    public void PreviewsAreTakenOnlyFromThePlayerWhoseTurnItIs()
    {
        var room = Begin();
        // Both players send a preview during Ann's turn. Bob's table shows Ann's 4, while Ann's
        // table ignores Bob's 5 and stays without a preview.
        room.Ann.SendOptionalAction(new CountAction { number = 4 });
        room.Bob.SendOptionalAction(new CountAction { number = 5 });
        Assert.Equal(4, room.Bob.Device.Get<CountingTable>().Preview);
        Assert.Null(room.Ann.Device.Get<CountingTable>().Preview);

        // Only the server may send this message.
        room.Ann.Device.Line.ObjectReceived.Send(new ObjectMessage(
            "bob", new() { ["T"] = ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE }));
        room.Advance(3);
        Assert.Null(room.Ann.Device.Finish);
    }

    [Fact]
    public void ACancelledMatchEndsAndItsCoinsAreTakenBack()
    {
        var room = Begin();
        var ann = room.Ann.Device;
        // Receive takes the message as if it had come from the server: "a" holds the id of the
        // match, "b" the player as JSON. The balance in it replaces the player's coins, stake
        // included, which is why 70 is expected below.
        ann.Receive(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE, new()
        {
            ["a"] = "m1",
            ["b"] = """{"username":"ann","coin":{"amount":70}}""",
        });

        Assert.Empty(ann.Log.Errors);
        Assert.Empty(ann.Log.Warnings);
        Assert.Equal(70, ann.Player!.Coins);
        Assert.Contains("m1", ann.Notifications.Question);
        Assert.Null(ann.MatchScene);
    }

    [Fact]
    public void ACancelledMatchLeadsToTheLobbyEvenIfTheServerKeepsTheSeat()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        game.BeginMatch();
        // The message is given to the client alone. The server hasn't cancelled anything and still
        // counts the player as seated, yet the client must go home and not back to the table.
        game.Get<ServerMessages>().Receive(ExtensionRequestTypes.MATCH_CHEAT_RESPONSE, new()
        {
            ["a"] = game.Get<MatchManager>().Match!.Id,
            ["b"] = $$"""{"userId":"{{game.Get<ISession>().Player!.UserId}}","username":"Anna"}""",
        });
        game.WaitFor("Home");
    }

    [Fact]
    public void OpponentsPlayWithTheCueTheyHaveChosen()
    {
        var room = new CountingRoom();
        // Set before Bob joins, so that the choice is there when the match begins. Ann sets none.
        room.Bob.User.Variables[UserSfsVariables.SECONDARY_DESIGN] = "cfire";
        room.Bob.Join();
        room.Ann.Join();
        room.Advance(0.8);

        // A device leaves the cue of its own player null and fills in the opponent's. Bob sees
        // "cclassic" for Ann, who has chosen nothing. Both list Ann first, although Bob joined
        // before her.
        Assert.Equal([null, "cfire"], Cues(room.Ann));
        Assert.Equal(["cclassic", null], Cues(room.Bob));

        static IEnumerable<string?> Cues(CountingRoom.Seat seat) =>
            seat.Device.Get<PlayerManager>().Players.Select(player => player.SecondaryDesign);
    }

    [Fact]
    public void PlayersCanAgreeOnADraw()
    {
        var room = Begin();
        var (ann, bob) = (room.Ann.Device, room.Bob.Device);
        ann.Get<DrawManager>().ProposeDraw(ann.Get<MatchManager>().Match!);
        room.Advance(0.1);
        // Refusing tells both sides, and leaves the match open so that the other player can
        // propose next.
        bob.Notifications.Cancel();
        room.Advance(0.1);
        Assert.Equal([Trans.Game.draw_proposed, Trans.Game.reject_draw], ann.Notifications.Toasts);
        Assert.Equal([Trans.Game.reject_draw], bob.Notifications.Toasts);

        bob.Get<DrawManager>().ProposeDraw(bob.Get<MatchManager>().Match!);
        room.Advance(0.1);
        ann.Notifications.Accept();
        room.Advance(0.1);
        Assert.True(ann.Finish!.MatchResult.IsDraw());
        // A draw has no second place: both names stand in the first position.
        Assert.Equal(["ann", "bob"], room.Bob.Result!.FirstPositionNames);
    }

    [Fact]
    public void ASilentServerEndsTheConnection()
    {
        var room = Begin();
        room.Advance(15);
        // A message from the server counts as a sign of life, so the silence is measured from here
        // and not from the start of the match.
        room.Ann.Device.Receive(ExtensionRequestTypes.REQUEST_CONNECTION_STATUS, []);
        // From here on, nothing that Bob does arrives.
        room.LosesMessages = true;
        // 17 seconds of silence are borne, but 17 + 4 = 21 are not, so the limit lies between the
        // two.
        room.Advance(17);
        Assert.Null(room.Ann.DisconnectReason);
        room.Advance(4);
        Assert.Equal(DisconnectionTypes.CONNECTION_CHECKER, room.Ann.DisconnectReason);
    }

    [Fact]
    public void BothClientsAgreeHoweverOftenPlayersLeaveAndReturn()
    {
        for (int seed = 0; seed < 100; seed++)
        {
            // The seed fixes who acts, what they do and how long they wait, so a failing match can
            // be repeated from the seed in its message.
            var random = new Random(seed);
            var room = Begin();
            // A player leaves only while the other is present, so someone is there to carry the
            // match on. Moves are quarters from 0 to 1.75, which a double holds exactly. A match
            // that takes 100 steps without a result counts as hanging.
            for (int step = 0; room.Ann.Result == null && room.Bob.Result == null; step++)
            {
                Assert.True(step < 100, $"The match of seed {seed} hangs.");
                var (seat, other) = random.Next(2) == 0 ? (room.Ann, room.Bob) : (room.Bob, room.Ann);
                if (!seat.IsInRoom) seat.Join();
                else if (random.Next(5) == 0 && other.IsInRoom) seat.Leave();
                else if (seat.Device.State == nameof(CountTurn) && seat.Device.TurnPlayer.IsHuman())
                    seat.Device.Play(random.Next(8) / 4d);
                room.Advance(random.NextDouble() * 6);
            }
            // The loop stops as soon as one side has a result. Whoever is away must return and get
            // 10 seconds to catch up before the two are compared.
            foreach (var seat in (CountingRoom.Seat[])[room.Ann, room.Bob])
                if (!seat.IsInRoom) seat.Join();
            room.Advance(10);
            Assert.True(
                room.Ann.Device.Sum == room.Bob.Device.Sum, $"seed {seed}: {room.Ann.Device.Sum} and {room.Bob.Device.Sum}");
            Assert.Equal(room.Ann.Result!.FirstPositionNames, room.Bob.Result!.FirstPositionNames);
        }
    }
}
