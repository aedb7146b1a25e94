using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Billiards;

/// <summary>The score of French billiards: points, and the turns that are left, each with a light.</summary>
public sealed class FrenchDisplayView(ScoreSide playerA, ScoreSide playerB, ScoreFlash flash) : View
{
    const float PlayedAlpha = 0.2f;

    [Inject] public Seats Seats { get; set; } = null!;

    public void FixedUpdateMe()
    {
        Render(playerA);
        Render(playerB);
    }

    void Render(ScoreSide side)
    {
        if (side.Follow(Seats) is not { } player) return;
        int left = TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH - player.TurnCount;
        side.Turns.Text = Numbers.Text(left);
        for (int i = 0; i < side.Marks.Count; i++) side.Marks[i].Alpha = i < left ? 1 : PlayedAlpha;
        flash.Show(side.ShowScore(player.CarambolesPoints));
    }
}
