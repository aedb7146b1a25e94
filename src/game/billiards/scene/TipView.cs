using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Shows the player a tip about something they haven't done yet, one in each turn. When they shoot, the tip counts as learned.
/// </summary>
public sealed class TipView(Frame box, Label goal, Label hint) : View
{
    const float Line = 32;

    /// <summary>Heights above the middle of the table, in order of preference.</summary>
    static readonly float[] Heights = [-150, 150, 0, -75, 75];

    /// <summary>In milliseconds. Keeps tips away from shots that are replayed after a reconnect.</summary>
    const int Delay = 250;

    /// <summary>How long a tip is shown that isn't needed to play, in milliseconds. It then counts as learned.</summary>
    const int ReadingTime = 7000;

    string[] shown = [];
    int appearance;

    [Inject] public Lesson Lesson { get; set; } = null!;
    [Inject] public GameGoal Goal { get; set; } = null!;
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolBoardTransformer Transformer { get; set; } = null!;
    [Inject] public PlatformInfo PlatformInfo { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public TurnTimeManager TurnTimeManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Listen(StateMachine.Entered<ShotCommand>(), () =>
        {
            if (TurnManager.IsHumanTurn) appearance = Timer.SetTimeout(Show, Delay);
        });
        Listen(StateMachine.Entered<PhysicStartCommand>(), Learn);
        // A shot that is played because the time ran out teaches nothing.
        Listen(TurnTimeManager.TimedOut, Hide);
        Listen(StateMachine.Stopped, Hide);
        Listen(BoardManager.CueBallPutDown, Arrange);
    }

    void Show()
    {
        if (!Lesson.Knows(Lesson.Shot)) Write([Lesson.Shot, Goal.Name], Goal.Text, HowToShoot);
        else if (!Lesson.Knows(Goal.Name)) Write([Goal.Name], Goal.Text, "");
        else if (BoardManager.IsFaultShot && !Lesson.Knows(Lesson.BallInHand))
            Write([Lesson.BallInHand], "", TransGame.Match.how_to_place_ball);
        else if (!Lesson.Knows(Lesson.Spin)) Write([Lesson.Spin], "", TransGame.Match.how_to_spin);
        else return;
        Arrange();
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
        if (Lesson.Knows(Lesson.Shot)) appearance = Timer.SetTimeout(Learn, ReadingTime);
    }

    /// <summary>Moves the tip to where it hides the fewest balls, and not the cue ball if possible.</summary>
    public void Arrange()
    {
        var table = TablePlace.On(Stage.Screen);
        float halfWidth = (box.Width / table.Scale + TableMeasures.BallSize) / 2;
        float halfHeight = (box.Height / table.Scale + TableMeasures.BallSize) / 2;
        float side = Math.Max(0, TableMeasures.Width / 2 - halfWidth);
        var cueBall = BoardManager.GetCueBall();
        var best = new[] { 0, -side, side }.SelectMany(x => Heights.Select(y => new SKPoint(x, y)))
            .OrderBy(place => IsHidden(cueBall.Ball.pos, place))
            .ThenBy(place => BoardManager.Balls.Count(ball => !ball.IsPocked() && IsHidden(ball.Ball.pos, place)))
            .First();
        (Object.X, Object.Y) = (table.Scale * best.X, table.Y + table.Scale * best.Y);

        bool IsHidden(Vec2 ball, SKPoint place)
        {
            var seen = Transformer.TransformToView(ball);
            return Math.Abs(seen.x - TableMeasures.Width / 2 - place.X) < halfWidth
                && Math.Abs(seen.y - TableMeasures.Height / 2 - place.Y) < halfHeight;
        }
    }

    /// <summary>Marks what the tip says as learned, and hides the tip.</summary>
    void Learn()
    {
        Timer.ClearTimeout(appearance);
        foreach (string skill in shown) Lesson.Learn(skill);
        Hide();
    }

    void Hide()
    {
        shown = [];
        if (Object.IsActive) Object.FadeTo(0, Motion.Short).Finished = () => Object.IsActive = false;
    }

    string HowToShoot =>
        PlatformInfo.CueFollowsPointer ? TransGame.Match.how_to_shoot : TransGame.Match.how_to_shoot_by_touch;

    void Write(string[] skills, string goalText, string hintText)
    {
        shown = skills;
        (goal.Text, hint.Text) = (goalText, hintText);
        bool isBoth = goalText != "" && hintText != "";
        (goal.Object.Y, hint.Object.Y) = isBoth ? (Line / 2, -Line / 2) : (0, 0);
        (box.Width, box.Height) = (Math.Max(goal.TextWidth, hint.TextWidth) + 2 * Measures.Margin, isBoth ? 84 : 54);
    }
}
