/*
 * Holds the functions of Exact to two standards. AssertClose compares them with System.Math and
 * allows a small distance, as the system's results may differ in the last places. The hash test
 * allows none, because there Exact must repeat its own results bit for bit.
 */
namespace Zorvanta.Physics.Tests;

public sealed class ExactTest
{
    /// <summary>Our functions and the system's may each be one unit off, in opposite directions.</summary>
    const long AllowedUnits = 2;

    /// <summary>
    /// The fixed seed repeats the same inputs in each run. Angles stay within 5000 either way,
    /// since the largest factor is 10^4 and the random part is at most a half.
    /// </summary>
    [Fact]
    public void AgreesWithTheSystemsFunctionsToTheLastPlaces()
    {
        var random = new Random(1);
        for (int i = 0; i < 100_000; i++)
        {
            double angle = (random.NextDouble() - 0.5) * Math.Pow(10, random.Next(-5, 5));
            AssertClose(Math.Sin(angle), Exact.Sin(angle), $"sin {angle:R}");
            AssertClose(Math.Cos(angle), Exact.Cos(angle), $"cos {angle:R}");

            var (x, y) = (random.NextDouble() - 0.5, (random.NextDouble() - 0.5) * Math.Pow(10, random.Next(-3, 3)));
            AssertClose(Math.Atan2(y, x), Exact.Atan2(y, x), $"atan2 {y:R}, {x:R}");

            var (number, exponent) = (random.NextDouble() * Math.Pow(10, random.Next(-3, 3)), (random.NextDouble() - 0.5) * 10);
            AssertClose(Math.Pow(number, exponent), Exact.Pow(number, exponent), $"{number:R} ^ {exponent:R}");
        }
    }

    [Fact]
    public void QuarterTurnsAndSpecialValuesAreExact()
    {
        // Both zeros are listed because the sign of a zero decides the result of atan2: for y = 0
        // it is 0 at x = 0 but pi at x = -0.0.
        double[] ends = [0, -0.0, 1, -1, double.PositiveInfinity, double.NegativeInfinity];
        foreach (double y in ends)
        {
            foreach (double x in ends) AssertClose(Math.Atan2(y, x), Exact.Atan2(y, x), $"atan2 {y}, {x}");
        }
        Assert.Equal(0, Exact.Sin(0));
        Assert.Equal(1, Exact.Cos(0));
        Assert.Equal(1, Exact.Sin(Math.PI / 2));
        Assert.Equal(-1, Exact.Cos(Math.PI));
        // These pairs include overflow to infinity (2 ^ 2000), underflow to 0 (2 ^ -2000) and a
        // zero base with a negative exponent.
        foreach (var (number, exponent) in new[] { (0, 1.4), (1, 1.4), (2, 3.0), (0, -1), (5, 0), (2, 2000), (2, -2000) })
            Assert.Equal(Math.Pow(number, exponent), Exact.Pow(number, exponent));
        Assert.Equal(double.NaN, Exact.Pow(-1, 1.4));
        Assert.Equal(double.NaN, Exact.Sin(double.NaN));
        Assert.Equal(double.NaN, Exact.Atan2(double.NaN, 1));
    }

    [Fact]
    public void GivesTheSameBitsOnEverySystem()
    {
        // Each value is mixed in by its bits, and the product wraps at 64 bits. The multiplier is
        // odd, so a change in a single value always changes the final hash. The order of the
        // values counts too.
        ulong hash = 0UL;
        for (int i = 1; i <= 1000; i++)
        {
            foreach (double value in new[] { Exact.Sin(i), Exact.Cos(i), Exact.Atan2(i, 7), Exact.Pow(i / 1000.0, 1.4) })
                hash = (hash ^ BitConverter.DoubleToUInt64Bits(value)) * 1099511628211;
        }
        Assert.Equal(6541158560146734685UL, hash);
    }

    static void AssertClose(double expected, double actual, string what)
    {
        // Neighbouring doubles of the same sign have bit patterns that differ by 1, so this counts
        // the steps between the two numbers.
        long units = Math.Abs(BitConverter.DoubleToInt64Bits(expected) - BitConverter.DoubleToInt64Bits(actual));
        Assert.True(units <= AllowedUnits, $"{what}: {actual:R} is {units} units from {expected:R}");
    }
}
