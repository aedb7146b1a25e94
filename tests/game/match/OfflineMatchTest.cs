/*
 * Plays the counting match on one device in simulated time and checks turns, computer moves,
 * timeouts and the result. A test launches a device, lets its clock run with Advance, enters
 * numbers with Play, and reads the sum, the state and the player whose turn it is. Time passes in
 * the steps given, so the checks on either side of a deadline depend on the earlier ones.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

public sealed class OfflineMatchTest
{
    [Fact]
    public void PlaysAMatchAgainstTheComputerToItsResult()
    {
        var device = new Device();
        device.Launch();
        Assert.Equal(["Player 1", "Bot 1"], device.Get<PlayerManager>().Players.Select(player => player.Username));
        Assert.IsType<OfflineVenue>(device.Get<MatchManager>().Match!.Venue);

        device.Advance(0.2);
        Assert.Equal(nameof(CountTurn), device.State);
        device.Play(3);
        Assert.Equal((3, "Bot 1"), (device.Sum, device.TurnPlayer.Username));

        // The computer waits a second before it plays.
        device.Advance(0.9);
        Assert.Equal(3, device.Sum);
        // Now 1.2 seconds have passed since the play, so the computer has added 1 to the 3.
        device.Advance(0.3);
        Assert.Equal((4, "Player 1"), (device.Sum, device.TurnPlayer.Username));

        // 4 + 6 makes 10, which ends the match in favour of the player who reached it.
        device.Play(6);
        Assert.Equal("Player 1", Assert.Single(device.Finish!.MatchResult.FirstPositionPlayers).Username);
        Assert.False(device.Finish.MatchResult.IsDraw());
        Assert.Equal((0, 0), device.Finish.GetEarnings(device.TurnPlayer));

        // Nothing goes on after the end, and the next match starts afresh.
        device.Advance(5);
        Assert.Equal(10, device.Sum);
        device.Launch();
        device.Advance(0.2);
        Assert.Equal((0, nameof(CountTurn), "Player 1"), (device.Sum, device.State, device.TurnPlayer.Username));
    }

    [Fact]
    public void TwoComputersPlayTheirMatch()
    {
        var device = new Device();
        device.Launch(seats: [new PlayerCpuOption(), new PlayerCpuOption()]);
        // The seats alternate and a computer adds 1 at a time, so the tenth move, which makes 10,
        // is Bot 2's. At about a second a move, 20 seconds are enough.
        device.Advance(20);
        Assert.Equal("Bot 2", Assert.Single(device.Finish!.MatchResult.FirstPositionPlayers).Username);
    }

    [Fact]
    public void PlaysOnForAPlayerWhoLetsTheTurnRunOut()
    {
        var device = new Device();
        device.Launch();
        device.Advance(0.2);
        // Stops half a second short of the limit, where the sum must still be 0. Time is in
        // milliseconds, Advance takes seconds.
        device.Advance(CountTurn.Time / 1000d - 0.5);
        Assert.Equal(0, device.Sum);
        Assert.InRange(device.Get<TurnTimeManager>().ElapsedRatio(), 0.94f, 0.99f);
        device.Advance(0.5);
        Assert.Equal(1, device.Sum);
        // Offline, players aren't asked whether they are still there.
        Assert.DoesNotContain(MatchDevice.Asleep, device.Events);
    }
}
