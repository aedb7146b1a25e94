using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The player's level, points and coins, which count up from what they were before the match.</summary>
public sealed class TopBarMatchSummaryView : View
{
    /// <summary>In milliseconds.</summary>
    const int StepTime = 17;

    /// <summary>The number of steps in which any amount is counted, in about a second.</summary>
    const int Steps = 58;

    long points, pointsEarned;
    int coins, coinsEarned, timerId;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required AvatarDisplayView Portrait { get; init; }
    public required DisplayObject Vip { get; init; }
    public required Label LevelLabel { get; init; }
    public required Label PointsLabel { get; init; }
    public required Label CoinLabel { get; init; }

    /// <summary>Shows the points counted so far. The bar behind it shows where the count will end.</summary>
    public required ProgressBar LevelBar { get; init; }
    public required ProgressBar FutureLevelBar { get; init; }

    public required Label PointsEarned { get; init; }
    public required Label CoinsEarned { get; init; }

    /// <summary>The player's coins, to which the coins won fly.</summary>
    public required DisplayObject Purse { get; init; }

    /// <param name="earned">What the match has earned. The player's coins and points already include it.</param>
    public void Init((int Coins, int Points) earned)
    {
        var player = Session.Player!;
        (coinsEarned, pointsEarned) = earned;
        (coins, points) = (player.Coins - coinsEarned, player.Points - pointsEarned);
        Portrait.BindAvatar(player.Avatar);
        Vip.ShowVip(player);
        PointsEarned.Object.Alpha = CoinsEarned.Object.Alpha = 0;
        RenderValues();
    }

    /// <summary>Counts up to what the player has now.</summary>
    public void RenderEarned()
    {
        Show(PointsEarned, pointsEarned);
        Show(CoinsEarned, coinsEarned);
        Timer.ClearInterval(timerId);
        timerId = Timer.SetInterval(Count, StepTime);

        static void Show(Label label, long earned)
        {
            if (earned <= 0) return;
            label.Text = "+" + MyUtils.NumberToPoints(earned);
            label.Object.FadeTo(1, Motion.Long);
        }
    }

    void Count()
    {
        var player = Session.Player!;
        points = Math.Min(points + Math.Max(1, pointsEarned / Steps), player.Points);
        coins = Math.Min(coins + Math.Max(1, coinsEarned / Steps), player.Coins);
        RenderValues();
        if (points == player.Points && coins == player.Coins) Timer.ClearInterval(timerId);
    }

    void RenderValues()
    {
        int level = LevelCalculator.CalculateLevel(points);
        LevelLabel.Text = $"{level}";
        long goal = LevelCalculator.CalculateMinimumScoreToReachLevel(level + 1);
        PointsLabel.Text = $"{MyUtils.NumberToPoints(points)} / {MyUtils.NumberToPoints(goal)}";
        CoinLabel.Text = MyUtils.NumberToPoints(coins);
        LevelBar.Value = 1 - LevelCalculator.PercentageToNextLevel(points);
        // While a level that the player has passed is shown, its bar is full.
        var player = Session.Player!;
        FutureLevelBar.Value = player.Level > level ? 1 : 1 - LevelCalculator.PercentageToNextLevel(player.Points);
    }
}
