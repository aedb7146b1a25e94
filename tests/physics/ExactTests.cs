/*
 * Compares the functions of Exact with System.Math on random and special inputs, and with a fixed
 * hash of their own results. The comparison goes through AssertClose, which tolerates a few units
 * in the last place. The hash tolerates nothing, so it also notices a change too small for the
 * other tests.
 */
namespace Zorvanta.Physics.Tests;

public class ExactTests
{
    /// <summary>Both this and the system's library may be one unit off, each to its own side.</summary>
    const long ALLOWED_UNITS = 2;

    /// <summary>
    /// Random(1) gives the same inputs in each run, so a failure can be repeated. The powers of ten
    /// spread the inputs over many magnitudes: angles from about 10^-5 up to 5000.
    /// </summary>
    [Fact]
    public void Agrees_with_the_systems_functions_to_the_last_places()
    {
        var random = new Random(1);
        for (var i = 0; i < 100_000; i++)
        {
            var angle = (random.NextDouble() - 0.5) * Math.Pow(10, random.Next(-5, 5));
            AssertClose(Math.Sin(angle), Exact.Sin(angle), $"sin {angle:R}");
            AssertClose(Math.Cos(angle), Exact.Cos(angle), $"cos {angle:R}");

            var (x, y) = (random.NextDouble() - 0.5, (random.NextDouble() - 0.5) * Math.Pow(10, random.Next(-3, 3)));
            AssertClose(Math.Atan2(y, x), Exact.Atan2(y, x), $"atan2 {y:R}, {x:R}");

            var (number, exponent) = (random.NextDouble() * Math.Pow(10, random.Next(-3, 3)), (random.NextDouble() - 0.5) * 10);
            AssertClose(Math.Pow(number, exponent), Exact.Pow(number, exponent), $"{number:R} ^ {exponent:R}");
        }
    }

    [Fact]
    public void Whole_quarters_and_borders_come_out_as_expected()
    {
        // With six values for each of y and x, this covers 36 pairs, including the axes, the
        // diagonals and both signs of zero.
        double[] ends = [0, -0.0, 1, -1, double.PositiveInfinity, double.NegativeInfinity];
        foreach (var y in ends)
        {
            foreach (var x in ends)
                AssertClose(Math.Atan2(y, x), Exact.Atan2(y, x), $"atan2 {y}, {x}");
        }
        Assert.Equal(0, Exact.Sin(0));
        Assert.Equal(1, Exact.Cos(0));
        Assert.Equal(1, Exact.Sin(Math.PI / 2));
        Assert.Equal(-1, Exact.Cos(Math.PI));
        foreach (var (number, exponent) in new[] { (0, 1.4), (1, 1.4), (2, 3.0), (0, -1), (5, 0), (2, 2000), (2, -2000) })
            Assert.Equal(Math.Pow(number, exponent), Exact.Pow(number, exponent));
        // Assert.Equal treats NaN as equal to NaN, which the operator == does not.
        Assert.Equal(double.NaN, Exact.Pow(-1, 1.4));
        Assert.Equal(double.NaN, Exact.Sin(double.NaN));
        Assert.Equal(double.NaN, Exact.Atan2(double.NaN, 1));
    }

    [Fact]
    public void Gives_the_same_bits_on_every_system()
    {
        // The running hash takes in the raw bits of 4000 values, four for each i. Multiplication
        // wraps at 64 bits, and a different order of the values would give another result.
        var hash = 0UL;
        for (var i = 1; i <= 1000; i++)
        {
            foreach (var value in new[] { Exact.Sin(i), Exact.Cos(i), Exact.Atan2(i, 7), Exact.Pow(i / 1000.0, 1.4) })
                hash = (hash ^ BitConverter.DoubleToUInt64Bits(value)) * 1099511628211;
        }
        Assert.Equal(6541158560146734685UL, hash);
    }

    static void AssertClose(double expected, double actual, string what)
    {
        // The distance is counted in representable numbers, not as a difference in value, so the
        // same limit suits tiny and huge results: from 1 to the next double above it is 1 unit.
        var units = Math.Abs(BitConverter.DoubleToInt64Bits(expected) - BitConverter.DoubleToInt64Bits(actual));
        Assert.True(units <= ALLOWED_UNITS, $"{what}: {actual:R} is {units} units from {expected:R}");
    }
}
