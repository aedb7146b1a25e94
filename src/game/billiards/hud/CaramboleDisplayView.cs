using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The score of carambole, kept as in a billiards hall: for each carom a bead is moved along a wire.</summary>
public sealed class CaramboleDisplayView(ScoreSide playerA, ScoreSide playerB, ScoreFlash flash) : View
{
    public const float BeadWay = 37;

    const float MoveTime = 0.2f;

    [Inject] public Seats Seats { get; set; } = null!;

    public void FixedUpdateMe()
    {
        Render(playerA);
        Render(playerB);
    }

    void Render(ScoreSide side)
    {
        if (side.Follow(Seats) is not { } player) return;
        side.ShowTurns(TransGame.Match.turns, player.TurnCount);
        int gain = side.ShowScore(player.CarambolesCount);
        flash.Show(gain);
        // The last bead moves first.
        for (int i = player.CarambolesCount - gain; i < Math.Min(player.CarambolesCount, side.Beads.Count); i++)
        {
            var bead = side.Beads[^(i + 1)];
            bead.MoveTo(bead.X + BeadWay, bead.Y, MoveTime, Ease.InOut);
            bead.Get<Frame>()!.Color = Palette.BrassLight;
        }
    }
}
