using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>In 8-ball: the balls that a player still has to pocket.</summary>
public sealed class BallPreviewView(PlayerType playerType, IReadOnlyList<Sprite> ballsPreview, SpeechBubble bubble) : View
{
    bool hasType;

    [Inject] public Seats Seats { get; set; } = null!;
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    public void Clear()
    {
        foreach (var place in ballsPreview) place.Name = TablePictures.Ball(0);
    }

    public void RenderBalls()
    {
        Clear();
        if (Seats.Get(playerType) is not { HasBallType: true } player) return;
        int place = 0;
        foreach (var ball in BoardManager.Balls)
            if (ball.type == player.BallType && !ball.IsPocked() && !ball.IsBlackBall() && place < ballsPreview.Count)
                ballsPreview[place++].Name = TablePictures.Ball(ball.number);
        if (!hasType && playerType == PlayerType.PlayerA)
            bubble.Say(player.BallType == PoolBall.TYPE_SOLID ? TransGame.Match.I_am_solid : TransGame.Match.I_am_stripe);
        hasType = true;
    }
}
