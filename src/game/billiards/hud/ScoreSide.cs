using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>One player's half of a score board.</summary>
public sealed class ScoreSide(PlayerType player)
{
    int shown, shownTurns = -1;

    public Sprite Ball { get; } = new(TablePictures.Atlas, TablePictures.PlayerBall1) { Width = 28, Height = 28 };
    public Label Turns { get; } = new("", 0)
    {
        Style = Typography.Small,
        Color = Palette.Mist,
        MaxWidth = 126,
        ShrinkToFit = true,
    };
    public Label Score { get; } = new("0", 0)
    {
        Style = new TextStyle(40, TextWeight.Bold, EvenDigits: true),
        Color = Palette.Ivory,
    };

    /// <summary>The beads on the wire below the numbers.</summary>
    public List<DisplayObject> Beads { get; } = [];

    /// <summary>Updates the ball and returns the player. The player who began the match has the white ball.</summary>
    public PoolPlayer? Follow(Seats seats)
    {
        Ball.Name = seats.IsFirst(player) ? TablePictures.PlayerBall1 : TablePictures.PlayerBall2;
        return seats.Get(player);
    }

    /// <summary>Shows the number of turns, and returns by how much it has changed.</summary>
    /// <param name="text">A text with a placeholder for the number.</param>
    public int ShowTurns(string text, int turns)
    {
        int change = turns - shownTurns;
        if (change == 0) return 0;
        shownTurns = turns;
        Turns.Text = Trans.Vars(text, ("turns", Numbers.Text(turns)));
        return change;
    }

    /// <summary>Shows the score, highlights a change and returns its amount.</summary>
    public int ShowScore(int score)
    {
        int gain = score - shown;
        if (gain == 0) return 0;
        shown = score;
        Score.Text = Numbers.Text(score);
        Score.Object.Scale = 1.7f;
        Score.Object.ScaleTo(1, Motion.Long, Ease.OutBack);
        return gain;
    }
}
