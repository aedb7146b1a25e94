/*
 * Checks that two clients of an online match keep identical tables, and that a client which joins
 * again accepts only a plausible status. NextShooter drives the room frame by frame until both
 * devices wait for the same shot, which is the moment when their states can be compared. Watch
 * feeds the room's recorded actions to a PoolMatch that acts as a third, independent copy. The
 * other tests use the same Room to send damaged statuses, to rejoin after a shot and to move the
 * cue ball.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class SameTableTest
{
    /// <summary>
    /// Clients never send where the balls come to rest. Both compute it from the actions, and so does a witness, as the server
    /// does. Now and then a client restarts in the middle of the match.
    /// </summary>
    [Theory]
    [InlineData(GameZone.Carambole, "carambole")]
    [InlineData(GameZone.Carambole, "frenchBilliard")]
    [InlineData(GameZone.EightBall, "standardMode")]
    [InlineData(GameZone.NineBall, "standardMode")]
    public void BothPlayersSeeTheSameTableToTheEndOfTheMatch(string zone, string mode)
    {
        // The seed sets both the rack and the moments when Bob restarts, so a failing match can be
        // repeated by its seed.
        for (int seed = 0; seed < 25; seed++)
        {
            var random = new Random(seed);
            var room = new Room(zone, mode, seed: seed);
            var witness = new PoolMatch(zone, mode, "ann", "bob");
            for (int shots = 0; NextShooter(room) is { } player; shots++)
            {
                Assert.True(shots < 200, $"The match of seed {seed} doesn't come to an end.");
                Assert.Equal(room.Ann.Device.Hash, room.Bob.Device.Hash);
                Assert.Equal(room.Ann.Device.TurnPlayer.Username, room.Bob.Device.TurnPlayer.Username);
                // The witness has to catch up before its hash and status are compared with Ann's.
                Watch(room, witness);
                Assert.Equal(room.Ann.Device.Hash, witness.Hash);
                Assert.Equivalent(room.Ann.Device.Get<MatchStatusManager>().SnapStatus(), witness.SnapStatus(), strict: true);
                player.ShootLikeTheComputer(room.NextFrame);
                // About one shot in ten, Bob joins again right after it was made, so he has to
                // catch up with a shot he may not have seen.
                if (random.Next(10) == 0) room.Bob.Join();
            }
            Assert.NotNull(room.Ann.Result);
            Assert.Equal(room.Ann.Result.FirstPositionNames, room.Bob.Result!.FirstPositionNames);
            // The final shot came after the last comparison inside the loop, so the witness still
            // has to play it.
            Watch(room, witness);
            Assert.True(witness.IsOver);
            // Without a winner the match is a draw, and both names share the first position.
            Assert.Equal(room.Ann.Result.FirstPositionNames, witness.Winner == null ? ["ann", "bob"] : [witness.Winner.Username]);
        }
    }

    /// <summary>After a reconnect, a client gets the status of the match from the other client.</summary>
    [Fact]
    public void AnImpossibleMatchStatusIsRejectedAfterAReconnect()
    {
        var room = new Room(GameZone.EightBall, "standardMode");
        NextShooter(room)!.ShootLikeTheComputer(room.NextFrame);
        // Runs until the shot is over, so that the snapshot shows balls at rest.
        NextShooter(room);
        var real = (MatchStatus)room.Ann.Device.Get<MatchStatusManager>().SnapStatus();
        // Keeps Ann's genuine status from reaching Bob. He stays in resynchronization, and
        // SendStatus alone can answer him.
        room.LosesMessages = true;
        room.Bob.Join();
        room.Advance(2);

        // Each entry spoils one thing: an unknown name, the same name for both players, an unknown
        // turn, a short array, a position far away or not a number, and a bad layer.
        Action<MatchStatus>[] faults =
        [
            status => status.playerAName = "nobody",
            status => status.playerAName = "bob",
            status => status.turnPlayerName = "nobody",
            status => status.ballPositionsX = [1],
            status => status.ballPositionsX[3] = 1e300,
            status => status.ballPositionsY[3] = double.NaN,
            status => status.ballLayer[3] = 7,
        ];
        foreach (var fault in faults)
        {
            SendStatus(fault);
            Assert.True(room.Bob.Device.Get<Resyncronizer>().IsResyncronizing());
        }
        // One warning per fault shows that each was noticed. The unchanged status that follows
        // must be accepted, which proves that the faults and not the way of sending caused the
        // rejections.
        Assert.Equal(faults.Length, room.Bob.Device.Log.Warnings.Count());
        SendStatus(_ => { });
        Assert.False(room.Bob.Device.Get<Resyncronizer>().IsResyncronizing());

        void SendStatus(Action<MatchStatus> change)
        {
            var serializer = new SfsSerializer();
            // Copies the status by a round trip through the serializer, so that one fault doesn't
            // remain in the next message.
            var status = serializer.Deserialize(new MatchStatus(), serializer.Serialize(real));
            change(status);
            room.Bob.Device.Receive(ExtensionRequestTypes.RESPONSE_MATCH_STATUS, new()
            {
                ["AC"] = room.Actions[^1],
                ["MS"] = serializer.Serialize(status),
            });
        }
    }

    [Fact]
    public void AfterAReconnectTheSoundsOfMissedShotsAreNotPlayed()
    {
        var room = new Room(GameZone.EightBall, "standardMode");
        NextShooter(room)!.ShootLikeTheComputer(room.NextFrame);
        NextShooter(room);
        // Proves that this shot does make the sound. Otherwise its absence after the rejoin would
        // mean nothing.
        Assert.Contains(FXTable.Ball_Hit_Ball_Soft, room.Bob.Device.Events);
        room.Bob.Join();
        room.Advance(3);
        Assert.Equal(room.Ann.Device.Hash, room.Bob.Device.Hash);
        Assert.DoesNotContain(FXTable.Ball_Hit_Ball_Soft, room.Bob.Device.Events);
    }

    /// <summary>
    /// In 8-ball one of the four places gets through, since the cue ball is in hand for the break.
    /// In carom billiards none does.
    /// </summary>
    [Theory]
    [InlineData(GameZone.EightBall, "standardMode", 1)]
    [InlineData(GameZone.Carambole, "carambole", 0)]
    public void OnlyABallInHandIsMovedAndOnlyToAllowedPlaces(string zone, string mode, int moves)
    {
        var room = new Room(zone, mode);
        // Either player may begin, so the seats are assigned by comparing devices.
        var (shooter, other) = NextShooter(room) == room.Ann.Device ? (room.Ann, room.Bob) : (room.Bob, room.Ann);
        foreach (var (x, y) in ((double, double)[])[(20, 20), (200, 20), (1e300, 0), (double.NaN, 0)])
            shooter.SendOptionalAction(new HandBallAction(x, y));
        Assert.Equal(moves, other.Device.Scene.Places.Count);
    }

    /// <summary>Plays the actions that are new to the witness.</summary>
    static void Watch(Room room, PoolMatch witness)
    {
        // The count is taken once, before the loop: with 7 of 9 actions played, it starts at the
        // eighth. Select is lazy, so an action is read only after the one before it was played.
        foreach (var action in room.Actions.Skip(witness.ActionCount).Select(witness.Read))
        {
            // Must be asked before Play, because the shot is judged against the table as it stood.
            if (action is ShotAction shot) Assert.True(witness.Board.IsAllowed(shot), $"Not allowed: {shot}");
            witness.Play(action);
        }
    }

    /// <summary>Runs the match until a player has to shoot. Returns null when it is over.</summary>
    static Table? NextShooter(Room room)
    {
        for (int frame = 0; frame < 36_000; frame++)
        {
            room.NextFrame();
            var (ann, bob) = (room.Ann.Device, room.Bob.Device);
            if (ann.Finish != null && bob.Finish != null) return null;
            // One device may finish the animation earlier. Waiting for both keeps callers from
            // comparing a table at rest with one still moving.
            if (ann.State != nameof(ShotCommand) || bob.State != nameof(ShotCommand)) continue;
            if (ann.IsMyTurn) return ann;
            if (bob.IsMyTurn) return bob;
        }
        throw new TimeoutException($"The match hangs in {room.Ann.Device.State} and {room.Bob.Device.State}.");
    }
}
