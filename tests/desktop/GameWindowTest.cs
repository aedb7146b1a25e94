using Zorvanta.Desktop.Window;

namespace Zorvanta.Desktop.Tests;

public sealed class GameWindowTest
{
    /// <summary>On Windows, with its taskbar and without.</summary>
    [Theory]
    [InlineData(1, 1366, 728)]
    [InlineData(1, 1366, 768)]
    [InlineData(1.25f, 1920, 1020)]
    [InlineData(1.5f, 1920, 1008)]
    [InlineData(2, 1920, 984)]
    [InlineData(2, 1920, 1080)]
    [InlineData(2, 3840, 2064)]
    public void TheWindowFitsOnTheScreenWithItsTitle(float density, int width, int height)
    {
        const float title = 39;
        float scale = GameWindow.FirstScale(density, width, height);
        Assert.InRange(1280 * scale, 1000, width);
        Assert.InRange((height - 720 * scale) / 2, title * density, height);
        Assert.InRange(scale, 0, density);
    }
}
