using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The score of carambole, kept as in a billiards hall: a bead on the wire goes over for each carom.</summary>
public sealed class CaramboleDisplayView : View
{
    public const float BEAD_WAY = 37;

    const float MoveTime = 0.2f;

    int carambolesCountA, carambolesCountB;

    [Inject] public Seats Seats { get; set; } = null!;

    public required ScoreFlash Flash { get; init; }
    public required Sprite BallPlayerA { get; init; }
    public required Sprite BallPlayerB { get; init; }
    public required Label SetPlayerALabel { get; init; }
    public required Label SetPlayerBLabel { get; init; }
    public required Label ScoreA { get; init; }
    public required Label ScoreB { get; init; }
    public required IReadOnlyList<DisplayObject> CarambolesA { get; init; }
    public required IReadOnlyList<DisplayObject> CarambolesB { get; init; }

    public void FixedUpdateMe()
    {
        if (Seats.Get(PlayerType.PlayerA) is not { } a || Seats.Get(PlayerType.PlayerB) is not { } b) return;
        ShowCueBalls(Seats, BallPlayerA, BallPlayerB);
        SetPlayerALabel.Text = Numbers.Text(a.TurnCount);
        SetPlayerBLabel.Text = Numbers.Text(b.TurnCount);
        Count(a.CarambolesCount, ref carambolesCountA, ScoreA, CarambolesA);
        Count(b.CarambolesCount, ref carambolesCountB, ScoreB, CarambolesB);
    }

    /// <summary>Whoever began plays the white ball.</summary>
    public static void ShowCueBalls(Seats seats, Sprite ballA, Sprite ballB)
    {
        bool isFirst = seats.IsFirst(PlayerType.PlayerA);
        ballA.Name = isFirst ? TablePictures.PLAYER_BALL_1 : TablePictures.PLAYER_BALL_2;
        ballB.Name = isFirst ? TablePictures.PLAYER_BALL_2 : TablePictures.PLAYER_BALL_1;
    }

    void Count(int count, ref int shown, Label score, IReadOnlyList<DisplayObject> beads)
    {
        if (count == shown) return;
        // The last bead goes first.
        for (int i = shown; i < Math.Min(count, beads.Count); i++)
        {
            var bead = beads[^(i + 1)];
            bead.MoveTo(bead.X + BEAD_WAY, bead.Y, MoveTime, Ease.InOut);
            bead.Get<Frame>()!.Color = Palette.BrassLight;
        }
        Flash.Show(count - shown);
        shown = count;
        score.Text = Numbers.Text(count);
        Pop(score);
    }

    /// <summary>Draws the eye to a score that changed.</summary>
    public static void Pop(Label score)
    {
        score.Object.Scale = 1.7f;
        score.Object.ScaleTo(1, Motion.Long, Ease.OutBack);
    }
}
