using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>The shape of the screen in UI units: 768 high, as wide as the screen is.</summary>
public sealed class ScreenInfo(Stage stage)
{
    public const float SCREEN_WIDTH_4_3 = 1024;

    public float Width => stage.Screen.UnitWidth;

    /// <summary>How much wider than 4:3 the screen is, on each side.</summary>
    public float HalfDistanceTo4_3 => (Width - SCREEN_WIDTH_4_3) / 2;

    float Ratio => (float)stage.Screen.Width / stage.Screen.Height;

    public bool Is4_3() => IsNear(4 / 3f);

    public bool Is16_10() => IsNear(1.6f);

    public bool Is16_9() => IsNear(16 / 9f);

    public bool Is18_9() => IsNear(2);

    public bool IsUltraPanoramic() => Ratio > 1.8777778f;

    bool IsNear(float ratio) => Math.Abs(Ratio - ratio) < 0.1f;
}
