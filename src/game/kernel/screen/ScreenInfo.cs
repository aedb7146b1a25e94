using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>The shape of the screen in UI units: 768 high, as wide as the screen is.</summary>
public sealed class ScreenInfo(Stage stage)
{
    public const float SCREEN_WIDTH_4_3 = 1024;

    public float Width => stage.Screen.UnitWidth;

    /// <summary>How much wider than 4:3 the screen is, on each side.</summary>
    public float HalfDistanceTo4_3 => (Width - SCREEN_WIDTH_4_3) / 2;
}
