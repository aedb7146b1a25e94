using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>
/// A carambole opponent: it tries shots at full force in all directions that meet a ball, and prefers a random number of
/// cushions. The search can be spread over frames, a slice in each.
/// </summary>
/// <param name="isOpening">Whether this is the first shot of the match.</param>
/// <param name="directions">The number of directions to try, spread evenly over the circle.</param>
/// <param name="taste">Chooses among the shots that were tried.</param>
public abstract class CaramboleSearch(PoolBoard board, bool isOpening, int directions, CaramboleTaste taste, Random random) : IAi
{
    /// <summary>Shots tried per frame. They take only a small part of the frame's time.</summary>
    protected const int ShotsPerFrame = 3;

    const double ForceWithoutAPlan = 0.5;

    readonly CaramboleSimulation simulation = new(board);
    List<ActionScore> sortedActions = [];

    /// <summary>The spins to try in each direction.</summary>
    protected abstract IReadOnlyList<(double X, double Y)> Spins { get; }

    public IReadOnlyList<ActionScore> GetAllActionScores() => sortedActions;

    public IEnumerable<ShotAction?> GetAction()
    {
        var trials = new List<Trial>();
        bool hasEnough = false;
        foreach (var shot in FindAims().SelectMany(aim => Spins.Select(spin => CreateShot(aim, 1, spin))))
        {
            if (hasEnough)
            {
                trials.Add(Trial.Unplayed(shot));
                continue;
            }
            simulation.Play(shot);
            var trial = new Trial(shot, simulation.Report, simulation.BallContacts);
            trials.Add(trial);
            hasEnough = IsEnough(trial.Report.CarambolesCount, trial.BallContacts);
            if (trials.Count % ShotsPerFrame == 0) yield return null;
        }
        if (trials.Count == 0) trials.Add(Trial.Unplayed(CreateShot(AimAtNearestBall(), ForceWithoutAPlan, (0, 0))));
        sortedActions = Sort(trials);
        yield return sortedActions[0].Action;
    }

    /// <summary>Called after each tried shot. Returns whether the search may stop.</summary>
    protected abstract bool IsEnough(int cushions, int ballContacts);

    /// <summary>The directions in which the cue ball meets a ball before any cushion, in random order.</summary>
    Vec2[] FindAims()
    {
        var aims = Enumerable.Range(0, directions)
            .Select(direction => direction * 2 * Math.PI / directions)
            .Select(angle => new Vec2((float)Exact.Cos(angle), (float)Exact.Sin(angle)))
            .Where(aim => board.GetFirstCollision(board.GetCueBall(), aim)?.isBallCollision() == true);
        if (isOpening)
        {
            // The balls always lie the same at the start. For variety, half of the matches open on the far ball.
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

    /// <summary>Sorts the shots by preference. The first is the one to play.</summary>
    List<ActionScore> Sort(List<Trial> trials) =>
        [.. trials.OrderByDescending(trial => taste.LikingOf(trial.Report.CarambolesCount))
            .ThenByDescending(trial => trial.BallContacts)
            .Select(trial => new ActionScore(trial.Shot, trial.Report.CarambolesCount, ShotType.Ball))];

    sealed record Trial(ShotAction Shot, TurnCaramboleReport Report, int BallContacts)
    {
        public static Trial Unplayed(ShotAction shot) => new(shot, new TurnCaramboleReport(0, false), 0);
    }
}
