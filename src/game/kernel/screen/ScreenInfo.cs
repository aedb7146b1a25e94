using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>The size of the screen in UI units. The height is always 768.</summary>
public sealed class ScreenInfo(Stage stage)
{
    public const float SCREEN_WIDTH_4_3 = 1024;

    public float Width => stage.Screen.UnitWidth;

    /// <summary>How much wider than 4:3 the screen is, on each side.</summary>
    public float HalfDistanceTo4_3 => (Width - SCREEN_WIDTH_4_3) / 2;
}
