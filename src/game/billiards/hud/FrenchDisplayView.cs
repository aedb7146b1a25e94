using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The score of French billiards: points, and the turns that are left.</summary>
public sealed class FrenchDisplayView(ScoreSide playerA, ScoreSide playerB, ScoreFlash flash) : View
{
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
        side.ShowTurns(TransGame.Match.turns_left, left);
        side.Turns.Color = left == 1 ? Palette.BrassLight : Palette.Mist;
        flash.Show(side.ShowScore(player.CarambolesPoints));
    }
}
