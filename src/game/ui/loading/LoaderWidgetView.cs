using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Two balls that circle each other while the game waits for an answer.</summary>
public sealed class LoaderWidgetView() : BusyView(longestMillis: 11000), IFrameUpdated
{
    const float TurnsPerSecond = 0.8f, Reach = 26;

    float turn;

    public required DisplayObject BallA { get; init; }
    public required DisplayObject BallB { get; init; }

    void IFrameUpdated.OnFrame(float seconds)
    {
        turn = (turn + seconds * TurnsPerSecond) % 1;
        Place(BallA, turn);
        Place(BallB, turn + 0.5f);
    }

    // They run on a circle seen from the side: the nearer one is bigger and in front.
    static void Place(DisplayObject ball, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        ball.X = cos * Reach;
        ball.Scale = 1 + sin * 0.28f;
        ball.Depth = ball.Scale > 1 ? 2 : 1;
    }
}
