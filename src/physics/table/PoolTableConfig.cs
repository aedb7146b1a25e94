namespace Zorvanta.Physics;

/// <summary>
/// The table's dimensions in centimetres. The playing surface is the rectangle from (0, 0) to
/// (<see cref="tableWidth"/>, <see cref="tableHeight"/>) between the cushions' noses, x along the long side.
/// </summary>
public sealed class PoolTableConfig
{
    public const int TOTAL_BALLS_8_BALL = 16;
    public const int TOTAL_BALLS_9_BALL = 10;
    public const int TOTAL_BALLS_CARAMBOLE = 3;
    public const int TOTAL_POCKETS = 6;
    public const int TOTAL_CUSHION = 60;
    public const int TOTAL_CUSHION_CARAMBOLE = 4;
    public const int TOTAL_UNDER_TABLE_CUSHION = 18;
    public const int TOTAL_UNDER_SURFACES = 6;
    public const int TOTAL_TABLE_CUSHION = 18;

    /// <summary>The long cushions between the pockets, numbers 0 to 5.</summary>
    public const int MAIN_TABLE_CUSHION = 6;

    /// <summary>Balls of one group in 8-ball.</summary>
    public const int TYPE_BALLS_TO_WIN = 7;

    public readonly float tableWidth = 254;
    public readonly float tableHeight = 127;

    /// <summary>Opening of a middle pocket on the cushion line.</summary>
    public readonly float centerPocket = 16.6414f;

    /// <summary>How far from the corner each cushion stops, along its own edge.</summary>
    public readonly float cornerPocket = 10.0724f;

    /// <summary>How far outside the playing surface the pocket jaws end.</summary>
    public readonly float cushionWidth = 5.9552f;

    /// <summary>Opening of a middle pocket at the outer end of its jaws.</summary>
    public readonly float centerPocketMin = 12.7f;

    /// <summary>How far from the corner line the corner jaws end, along the edge.</summary>
    public readonly float cornerPocketMin = 4.3793f;

    public readonly float ballRadius = 3.85f;
    public readonly float pocketRadius = 7.715f;

    /// <summary>Speed that an under-table surface adds at each push.</summary>
    public readonly float underSurfaceAccelerarion = 7;

    /// <summary>Length of an under-table guide.</summary>
    public readonly float underCushionLenght = 50;
}
