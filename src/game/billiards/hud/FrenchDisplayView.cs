using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Billiards;

/// <summary>The score of French billiards: points, and the turns that are left.</summary>
public sealed class FrenchDisplayView : View
{
    int pointsA, pointsB;

    [Inject] public Seats Seats { get; set; } = null!;

    public required ScoreFlash Flash { get; init; }
    public required Sprite BallPlayerA { get; init; }
    public required Sprite BallPlayerB { get; init; }
    public required Label SetPlayerALabel { get; init; }
    public required Label SetPlayerBLabel { get; init; }
    /// <summary>One light for each turn; those that are played are out.</summary>
    public required IReadOnlyList<DisplayObject> TurnsA { get; init; }
    public required IReadOnlyList<DisplayObject> TurnsB { get; init; }

    public required Label PointsPlayerALabel { get; init; }
    public required Label PointsPlayerBLabel { get; init; }

    public void FixedUpdateMe()
    {
        if (Seats.Get(PlayerType.PlayerA) is not { } a || Seats.Get(PlayerType.PlayerB) is not { } b) return;
        CaramboleDisplayView.ShowCueBalls(Seats, BallPlayerA, BallPlayerB);
        Render(a, SetPlayerALabel, PointsPlayerALabel, TurnsA, ref pointsA);
        Render(b, SetPlayerBLabel, PointsPlayerBLabel, TurnsB, ref pointsB);
    }

    void Render(PoolPlayer player, Label turns, Label points, IReadOnlyList<DisplayObject> lights, ref int shown)
    {
        int left = TurnAnalizerCarambole.TURNS_TO_FINISH_MATCH - player.TurnCount;
        turns.Text = Numbers.Text(left);
        for (int i = 0; i < lights.Count; i++) lights[i].Alpha = i < left ? 1 : 0.2f;
        if (player.CarambolesPoints == shown) return;
        Flash.Show(player.CarambolesPoints - shown);
        shown = player.CarambolesPoints;
        points.Text = Numbers.Text(shown);
        CaramboleDisplayView.Pop(points);
    }
}
