using System.Diagnostics;
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Tests.Billiards;
using Zorvanta.Physics;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures how much time a turn of each computer opponent takes away from the frames, and how many shots in a row it scores
/// with, from random positions of the balls.
/// </summary>
static class OpponentBenchmark
{
    static readonly (string Name, string Zone, string Mode)[] Games =
    [
        ("carambole", GameZone.Carambole, "carambole"),
        ("8-ball", GameZone.EightBall, "standardMode"),
        ("9-ball", GameZone.NineBall, "standardMode"),
    ];

    static readonly (string Name, string Venue)[] Levels =
        [("easy", PassportVenue.NAME), ("medium", TuristVenue.NAME), ("hard", LuxuryVenue.NAME)];

    const int WarmUp = 20;

    public static void Run(bool isQuick)
    {
        int positions = isQuick ? 100 : 1000;
        Console.WriteLine(
            $"{positions} positions        whole turn   longest frame of 95 %   scores   average run   longest run");
        foreach (var (game, zone, mode) in Games)
        {
            foreach (var (level, venue) in Levels)
            {
                // The first turns don't count, because the code is still being compiled.
                var turns = Enumerable.Range(0, WarmUp + positions)
                    .Select(seed => Play(new Room(zone, mode, venue, isBobNpc: true, seed), seed)).Skip(WarmUp).ToArray();
                double total = turns.Average(turn => turn.Total);
                // The slowest turns are left out, because they were disturbed by other programs on this machine.
                double longest = turns.Select(turn => turn.LongestFrame).Order().ElementAt(positions * 95 / 100);
                double scores = 100.0 * turns.Count(turn => turn.Run > 0) / positions;
                Console.WriteLine(
                    $"{game,-10} {level,-8} {total,10:F1} ms {longest,20:F1} ms {scores,7:F0} %"
                    + $"{turns.Average(turn => turn.Run),12:F2}{turns.Max(turn => turn.Run),14}");
            }
        }
    }

    /// <summary>Lets Ann touch only the cue ball, so that it is the turn of Bob, the computer.</summary>
    static Turn Play(Room room, int seed)
    {
        var table = room.Ann.Device;
        while (!table.IsMyTurn) room.NextFrame();
        table.Board.IsBreakShot = false;
        table.Shoot(new Vec2(0, -1), 0.01);
        while (table.State != nameof(ShotCommand) || table.TurnPlayer.IsHuman()) room.NextFrame();
        table.Board.IsFaultShot = false;
        Scatter(table.Board, new Random(seed));

        double total = 0, longest = 0;
        while (table.State == nameof(ShotCommand))
        {
            long start = Stopwatch.GetTimestamp();
            room.NextFrame();
            double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            total += time;
            longest = Math.Max(longest, time);
        }
        int run = 0;
        while (HasScored()) run++;
        return new Turn(total, longest, run);

        // Bob's shot is on its way, or still to come.
        bool HasScored()
        {
            while (table.State == nameof(ShotCommand)) room.NextFrame();
            while (table.Finish == null && table.State != nameof(ShotCommand)) room.NextFrame();
            if (table.Finish == null) return table.TurnPlayer.Username == "bob";
            // The last ball ends the run, too.
            if (table.Finish.MatchResult.FirstPositionPlayers[0].Username == "bob") run++;
            return false;
        }
    }

    static void Scatter(PoolBoardManager board, Random random)
    {
        var places = new List<Vec2>();
        foreach (var ball in board.Balls)
        {
            Vec2 place;
            do place = new Vec2(10 + 234 * random.NextDouble(), 10 + 107 * random.NextDouble());
            while (places.Any(taken => taken.Distance(place).Module() < 2.1 * ball.Ball.radius));
            places.Add(place);
            place.Clone(ball.Ball.pos);
        }
    }

    sealed record Turn(double Total, double LongestFrame, int Run);
}
