using Zorvanta.Desktop.Window;
using Zorvanta.Engine;

namespace Zorvanta.Desktop.Tests;

public sealed class FramePaceTest
{
    [Theory]
    [InlineData(1 / 60.0, 0)]
    [InlineData(1 / 59.94, 1)]
    [InlineData(1 / 30.0, 600)]
    public void UnevenFramesAreEvenedOutWithoutLosingTime(double frame, int mostCorrections)
    {
        var (pace, random) = (new FramePace(), new Random(1));
        var (real, returned, corrections) = (0.0, 0.0, 0);
        for (int i = 0; i < 600; i++)
        {
            // Each frame begins up to 2 ms early or late.
            double passed = (i + 1) * frame + (random.NextDouble() - 0.5) * 0.004 - real;
            real += passed;
            double even = pace.Even(passed);
            returned += even;
            if (even != Stage.FixedStep) corrections++;
        }
        Assert.InRange(corrections, 0, mostCorrections);
        Assert.Equal(real, returned, Stage.FixedStep / 2);
    }
}
