/*
 * Pins the number and date helpers of MyUtils with tables of inputs: filling up to a length counts
 * digits and not points, and a length of 0 adds nothing.
 */
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class MyUtilsTest
{
    [Theory]
    [InlineData(999, "999")]
    [InlineData(1234567, "1.234.567")]
    [InlineData(-1234, "-1.234")]
    public void SeparatesThousandsByPoints(int number, string text) => Assert.Equal(text, MyUtils.NumberToPoints(number));

    [Theory]
    [InlineData(123, 3, true, "123")]
    [InlineData(123456, 6, true, "123.456")]
    [InlineData(1000, 0, true, "1.000")]
    [InlineData(5, 6, true, "000.005")]
    [InlineData(7, 2, false, "07")]
    public void FillsANumberUpToItsLength(int number, int length, bool points, string text) =>
        Assert.Equal(text, MyUtils.FillNumber(number, length, points));

    [Fact]
    public void CountsWholeSecondsBetweenTwoDates()
    {
        var date = new DateTime(2030, 1, 1);
        Assert.Equal(2, MyUtils.TwoDatesSubtraction(date.AddSeconds(2.5), date));
        // 2.5 seconds count as 2, and a first date 9 seconds before the second gives 0 instead of
        // -9.
        Assert.Equal(0, MyUtils.TwoDatesSubtraction(date, date.AddSeconds(9)));
    }
}
