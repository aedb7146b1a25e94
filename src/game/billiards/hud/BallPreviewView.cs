using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>In 8-ball: the balls that a player still has to pocket.</summary>
/// <param name="openTable">
/// The text that explains how the groups are assigned. It is shown in place of the balls until then.
/// </param>
public sealed class BallPreviewView(
    PlayerType playerType, IReadOnlyList<Sprite> ballsPreview, DisplayObject openTable, SpeechBubble bubble)
    : View
{
    /// <summary>The balls that stand for the groups in the player's speech bubble.</summary>
    const int SolidBall = 3, StripedBall = 11;

    const float BubbleBall = 28;

    bool hasType;

    [Inject] public Seats Seats { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = PoolIdentifier.Is8Ball;
        if (!PoolIdentifier.Is8Ball) return;
        Clear();
        Listen(StateMachine.Entered<ShotCommand>(), RenderBalls);
    }

    void Clear()
    {
        foreach (var place in ballsPreview) place.Name = TablePictures.Ball(0);
    }

    void RenderBalls()
    {
        Clear();
        var player = Seats.Get(playerType);
        openTable.IsActive = player is not { BallType: not PoolBall.TYPE_NONE };
        Object.Alpha = openTable.IsActive ? 0 : 1;
        if (player == null || openTable.IsActive) return;
        int place = 0;
        foreach (var ball in BoardManager.Balls)
        {
            if (ball.type == player.BallType && !ball.IsPocked() && !ball.IsBlackBall() && place < ballsPreview.Count)
                ballsPreview[place++].Name = TablePictures.Ball(ball.number);
        }
        if (!hasType && playerType == PlayerType.PlayerA)
        {
            FxManager.Play(FXTable.Groups, 1);
            var (text, ball) = player.BallType == PoolBall.TYPE_SOLID
                ? (TransGame.Match.I_am_solid, SolidBall) : (TransGame.Match.I_am_stripe, StripedBall);
            bubble.Say(text, TablePictures.Show("Ball", TablePictures.Ball(ball), BubbleBall));
        }
        hasType = true;
    }
}
