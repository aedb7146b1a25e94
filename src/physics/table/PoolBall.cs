namespace Zorvanta.Physics;

public sealed class PoolBall(Ball ball)
{
    public const int WHITE_NUMBER = 0;
    public const int CARAMBOLE_RED_NUMBER = 2;
    public const int BLACK_NUMBER = 8;
    public const int NINE_NUMBER = 9;

    /// <summary>The player has no group of balls yet.</summary>
    public const string TYPE_NONE = "none";
    public const string TYPE_WHITE = "white";
    public const string TYPE_BLACK = "black";
    public const string TYPE_SOLID = "solid";
    public const string TYPE_STRIPED = "striped";

    public int number { get; set; }
    public Ball Ball { get; } = ball;

    public string type => number switch
    {
        WHITE_NUMBER => TYPE_WHITE,
        < BLACK_NUMBER => TYPE_SOLID,
        BLACK_NUMBER => TYPE_BLACK,
        _ => TYPE_STRIPED,
    };

    /// <summary>A ball in a pocket lies on layer 0, under the table.</summary>
    public bool IsPocked() => Ball.HasLayer(0);

    public bool IsCueBall() => type == TYPE_WHITE;
    public bool IsBlackBall() => type == TYPE_BLACK;
}
