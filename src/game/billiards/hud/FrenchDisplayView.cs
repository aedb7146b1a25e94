/*
 * Copies both players' points and remaining turns from the match into their halves of the board.
 * It has to be polled through FixedUpdateMe. Each ScoreSide remembers what it last showed and
 * returns the difference, which decides whether the points also flash over the table.
 */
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
        // The remembered number starts at -1, so the first call returns left + 1. One more
        // completed turn returns -1, and only points that arrive in that same call are flashed.
        int change = side.ShowTurns(TransGame.Match.turns_left, left);
        side.Turns.Color = left == 1 ? Palette.BrassLight : Palette.Mist;
        int gain = side.ShowScore(player.CarambolesPoints);
        // After a reconnect the score contains several turns at once, and isn't flashed.
        if (change == -1) flash.Show(gain, Explain(gain));
    }

    /// <summary>
    /// Names the shot behind the points of a single turn. An amount that matches no case gives an
    /// empty reason, and the points are then flashed without one.
    /// </summary>
    static string Explain(int points) => points switch
    {
        TurnAnalizerCarambole.POINTS_1_CUSHION => TransGame.Match.cushions(1),
        TurnAnalizerCarambole.POINTS_2_CUSHION => TransGame.Match.cushions(2),
        TurnAnalizerCarambole.POINTS_3_CUSHION_SHORT => TransGame.Match.cushions(3),
        TurnAnalizerCarambole.POINTS_3_CUSHION_LONG => TransGame.Match.cushions_with_short,
        TurnAnalizerCarambole.POINTS_4_CUSHION => TransGame.Match.cushions(4),
        _ => "",
    };
}
