/*
 * Checks how SfsObject writes and reads JSON, above all what happens to numbers. Doubles are
 * written with at most fifteen significant digits and always look like doubles, so a first pass
 * may change a value but a second must not. Pass does one such round trip, and CsCheck feeds it
 * random values. The other tests cover the remaining kinds of values and the text and numbers that
 * must be refused.
 */
using CsCheck;

namespace Zorvanta.Protocol.Tests;

public sealed class SfsJsonTest
{
    [Theory]
    [InlineData(63.51234567890123, "63.5123456789012")]
    [InlineData(127, "127.0")]
    [InlineData(0.30000000000000004, "0.3")]
    [InlineData(0.00001, "1E-05")]
    [InlineData(1000000000000000, "1E+15")]
    [InlineData(-0.0, "-0.0")]
    public void DoublesHaveFifteenDigitsAndStayDoubles(double value, string text)
    {
        string json = new SfsObject { ["x"] = value }.ToJson();

        Assert.Equal($$"""{"x":{{text}}}""", json);
        Assert.Equal(double.Parse(text), SfsObject.FromJson(json).Get<double>("x"));
    }

    [Fact]
    public void ANumberThatWasWrittenAndReadDoesntChangeAgain() => Gen.Double.Where(x => Math.Abs(x) < 1.797E308).Sample(value =>
    {
        double once = Pass(value);
        // Compares bits, because == would take -0.0 and 0.0 for the same.
        return BitConverter.DoubleToInt64Bits(once) == BitConverter.DoubleToInt64Bits(Pass(once));
    }, iter: 200_000);

    [Fact]
    public void FloatsSurvive() => Gen.Float.Where(float.IsFinite).Sample(value =>
        (float)SfsObject.FromJson(new SfsObject { ["x"] = value }.ToJson()).Get<double>("x") == value, iter: 50_000);

    [Fact]
    public void EveryKindOfValueKeepsItsMeaning()
    {
        var source = new SfsObject
        {
            ["null"] = default,
            ["flag"] = true,
            ["whole"] = int.MinValue,
            ["long"] = 2147483648L,
            ["text"] = "é€ \"quoted\" <b>",
            ["doubles"] = new double[] { 1, 2.5 },
            ["mixed"] = new SfsArray { 1, "x", new SfsObject { ["in"] = false } },
        };

        string json = source.ToJson();
        var read = SfsObject.FromJson(json);

        Assert.Equal(json, read.ToJson());
        Assert.Equal(source.Select(entry => entry.Key), read.Select(entry => entry.Key));
        Assert.True(read["null"].IsNull);
        Assert.Equal(int.MinValue, read.Get<int>("whole"));
        Assert.Equal(2147483648L, read.Get<long>("long"));
        Assert.Equal("é€ \"quoted\" <b>", read.Get<string>("text"));
        // A typed list comes back as a general SfsArray, since JSON doesn't tell its type.
        Assert.Equal(1.0, read.Get<SfsArray>("doubles").Get<double>(0));
        Assert.False(read.Get<SfsArray>("mixed").Get<SfsObject>(2).Get<bool>("in"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("{\"a\":1")]
    [InlineData("{} {}")]
    [InlineData("{\"a\":1E999}")]
    [InlineData("{\"a\":9223372036854775808}")]
    public void BrokenTextIsRefused(string json) => Assert.Throws<SfsException>(() => SfsObject.FromJson(json));

    [Theory]
    [InlineData(double.NaN)]
    [InlineData(double.NegativeInfinity)]
    [InlineData(double.MaxValue)]
    public void NumbersThatJsonCantContainAreRefused(double value) =>
        Assert.Throws<SfsException>(() => new SfsObject { ["x"] = value }.ToJson());

    static double Pass(double value) =>
        SfsObject.FromJson(new SfsObject { ["x"] = value }.ToJson()).Get<double>("x");
}
