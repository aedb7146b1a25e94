namespace Zorvanta.Physics;

public sealed class PoolBall(IBall ball) : IPoolBall
{
    public const int WHITE_NUMBER = 0;
    public const int CARAMBOLE_YELLOW_NUMBER = 1;
    public const int CARAMBOLE_RED_NUMBER = 2;
    public const int BLACK_NUMBER = 8;
    public const int NINE_NUMBER = 9;

    public const string STATUS_ON_BOARD = "on_board";
    public const string STATUS_POCKED = "pocked";

    public const string TYPE_NONE = "none";
    public const string TYPE_WHITE = "white";
    public const string TYPE_BLACK = "black";
    public const string TYPE_SOLID = "solid";
    public const string TYPE_STRIPED = "striped";

    public const string COLOR_WHITE = "white";
    public const string COLOR_YELLOW = "yellow";
    public const string COLOR_BLUE = "blue";
    public const string COLOR_RED = "red";
    public const string COLOR_PURPLE = "purple";
    public const string COLOR_ORANGE = "orange";
    public const string COLOR_GREEN = "green";
    public const string COLOR_BROWN = "brown";
    public const string COLOR_BLACK = "black";

    public string status { get; set; } = STATUS_ON_BOARD;
    public int number { get; set; }
    public IBall Ball { get; } = ball;

    public string type => number switch
    {
        < WHITE_NUMBER => TYPE_NONE,
        WHITE_NUMBER => TYPE_WHITE,
        < BLACK_NUMBER => TYPE_SOLID,
        BLACK_NUMBER => TYPE_BLACK,
        _ => TYPE_STRIPED,
    };

    public string color => number switch
    {
        0 => COLOR_WHITE,
        1 or 9 => COLOR_YELLOW,
        2 or 10 => COLOR_BLUE,
        3 or 11 => COLOR_RED,
        4 or 12 => COLOR_PURPLE,
        5 or 13 => COLOR_ORANGE,
        6 or 14 => COLOR_GREEN,
        7 or 15 => COLOR_BROWN,
        8 => COLOR_BLACK,
        _ => "",
    };

    /// <summary>A ball in a pocket lies on layer 0, under the table.</summary>
    public bool IsPocked() => Ball.HasLayer(0);

    public bool IsCueBall() => type == TYPE_WHITE;
    public bool IsBlackBall() => type == TYPE_BLACK;
    public bool IsSolidBall() => type == TYPE_SOLID;
    public bool IsStripedBall() => type == TYPE_STRIPED;
}
