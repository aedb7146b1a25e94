using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Billiards;

/// <summary>In 9-ball: the balls that are still on the table.</summary>
public sealed class BallPreview9BallView(IReadOnlyList<Sprite> ballsPreview) : View
{
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    public void ShowAll()
    {
        for (int i = 0; i < ballsPreview.Count; i++) ballsPreview[i].Name = TablePictures.Ball(i + 1);
    }

    public void RenderBalls()
    {
        foreach (var ball in BoardManager.Balls)
            if (!ball.IsCueBall()) ballsPreview[ball.number - 1].Name = TablePictures.Ball(ball.IsPocked() ? 0 : ball.number);
    }
}
