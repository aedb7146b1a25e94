using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>
/// Tries shots in all directions that meet a ball, at full force, and takes one by its number of cushions, after its mood. The
/// search can go on from frame to frame, a slice in each.
/// </summary>
/// <param name="isOpening">Nobody has played yet.</param>
public sealed class CaramboleAI(PoolBoard board, bool isOpening, Random random) : IAi
{
    /// <summary>Shots tried in a frame: a small part of a frame's time.</summary>
    const int ShotsPerFrame = 3;

    const int Directions = 360;
    const double ForceWithoutAPlan = 0.5;

    static readonly (double X, double Y)[] Spins = [(0, 0), (0, -1)];

    readonly CaramboleSimulation simulation = new(board);
    List<ActionScore> sortedActions = [];

    public IReadOnlyList<ActionScore> GetAllActionScores() => sortedActions;

    public IEnumerable<ShotAction?> GetAction()
    {
        var trials = new List<Trial>();
        bool hasSimpleShot = false;
        foreach (var shot in FindAims().SelectMany(aim => Spins.Select(spin => CreateShot(aim, 1, spin))))
        {
            // Who has a simple shot at hand doesn't think the others through.
            if (hasSimpleShot)
            {
                trials.Add(Trial.Unplayed(shot));
                continue;
            }
            simulation.Play(shot);
            trials.Add(new Trial(shot, simulation.Report, simulation.BallContacts));
            hasSimpleShot |= simulation.Report.CarambolesCount == 1;
            if (trials.Count % ShotsPerFrame == 0) yield return null;
        }
        if (trials.Count == 0) trials.Add(Trial.Unplayed(CreateShot(AimAtNearestBall(), ForceWithoutAPlan, (0, 0))));
        sortedActions = Sort(trials);
        yield return sortedActions[0].Action;
    }

    /// <summary>The directions in which the cue ball meets a ball before any cushion, in random order.</summary>
    Vec2[] FindAims()
    {
        var aims = Enumerable.Range(0, Directions)
            .Select(degrees => degrees * Math.PI / 180)
            .Select(angle => new Vec2((float)Exact.Cos(angle), (float)Exact.Sin(angle)))
            .Where(aim => board.GetFirstCollision(board.GetCueBall(), aim)?.isBallCollision() == true);
        if (isOpening)
        {
            // The balls always lie alike at the start: half of the time the match opens on the far one.
            bool goesFar = random.Next(2) == 0;
            aims = aims.Where(aim => Math.Abs(aim.DegAngle()) <= 45 == goesFar);
        }
        var shuffled = aims.ToArray();
        random.Shuffle(shuffled);
        return shuffled;
    }

    Vec2 AimAtNearestBall()
    {
        var cueBall = board.GetCueBall();
        return board.Balls.Where(ball => ball != cueBall)
            .Select(ball => cueBall.Ball.pos.Distance(ball.Ball.pos))
            .MinBy(way => way.Module())!.Unit();
    }

    ShotAction CreateShot(Vec2 aim, double force, (double X, double Y) spin)
    {
        var position = board.GetCueBall().Ball.pos;
        return new ShotAction
        {
            x = aim.x,
            y = aim.y,
            force = force,
            spinX = spin.X,
            spinY = spin.Y,
            cueBallX = position.x,
            cueBallY = position.y,
        };
    }

    /// <summary>The shot to play comes first.</summary>
    List<ActionScore> Sort(List<Trial> trials)
    {
        var taste = new CaramboleTaste(random);
        return [.. trials.OrderByDescending(trial => taste.LikingOf(trial.Report.CarambolesCount))
            .ThenByDescending(trial => trial.BallContacts)
            .Select(trial => new ActionScore(trial.Shot, trial.Report.CarambolesCount, ShotType.Ball))];
    }

    sealed record Trial(ShotAction Shot, TurnCaramboleReport Report, int BallContacts)
    {
        public static Trial Unplayed(ShotAction shot) => new(shot, new TurnCaramboleReport(0, false), 0);
    }
}
