namespace Zorvanta.Physics;

/// <summary>
/// Functions with the same result, bit for bit, on every system. Those of <see cref="Math"/> come from the system's own library
/// and may differ in the last place, which is enough to make two players' tables differ. Accurate to about one unit in the last
/// place; only basic arithmetic is used.
/// </summary>
public static class Exact
{
    // Constants in parts: the first ones are short, so that their products with whole numbers are exact.
    const double HalfPi1 = 1.5707963267341256;
    const double HalfPi2 = 6.077100506303966e-11;
    const double HalfPi3 = 2.0222662487959506e-21;
    const double Ln2High = 0.6931471803691238;
    const double Ln2Low = 1.9082149292705877e-10;

    // The rounding errors of Math.PI / 2 and Math.PI.
    const double HalfPiRest = 6.123233995736766e-17;
    const double PiRest = 1.2246467991473532e-16;

    /// <summary>Larger angles are first reduced by a rounded 2π, which loses accuracy.</summary>
    const double LargestAccurateAngle = 1e6;

    /// <summary>atan(k / 8), and the rounding error of that value.</summary>
    static readonly (double High, double Low)[] ArcTangents =
    [
        (0, 0),
        (0.12435499454676144, -3.1253241424539383e-18),
        (0.24497866312686414, 1.0698755618734451e-17),
        (0.35877067027057225, -2.4623815582638635e-17),
        (0.4636476090008061, 2.2698777452961687e-17),
        (0.5585993153435624, -5.4556305485916264e-18),
        (0.6435011087932844, 1.5834785051444286e-17),
        (0.7188299996216245, -2.1478388444456983e-17),
        (0.7853981633974483, 3.061616997868383e-17),
    ];

    public static double Sin(double radians)
    {
        var (quarter, high, low) = ReduceToEighth(radians);
        double sine = (quarter & 1) == 0 ? SinNearZero(high, low) : CosNearZero(high, low);
        return (quarter & 2) == 0 ? sine : -sine;
    }

    public static double Cos(double radians)
    {
        var (quarter, high, low) = ReduceToEighth(radians);
        double cosine = (quarter & 1) == 0 ? CosNearZero(high, low) : SinNearZero(high, low);
        return ((quarter + 1) & 2) == 0 ? cosine : -cosine;
    }

    /// <summary>The angle of the point (x, y) in [−π, π], with the conventions of <c>Math.Atan2</c>.</summary>
    public static double Atan2(double y, double x)
    {
        double width = Math.Abs(x);
        double height = Math.Abs(y);
        double larger = Math.Max(width, height);
        double ratio = width == height ? Math.Min(larger, 1) : Math.Min(width, height) / larger;
        double angle = AtanUpToOne(ratio);
        if (height > width) angle = Math.PI / 2 - angle + HalfPiRest;
        if (double.IsNegative(x)) angle = Math.PI - angle + PiRest;
        return Math.CopySign(angle, y);
    }

    /// <summary>A power of a number that is not negative.</summary>
    public static double Pow(double number, double exponent)
    {
        if (exponent == 0 || number == 1) return 1;
        if (!(number >= 0) || double.IsNaN(exponent)) return double.NaN;
        if (number == 0 || double.IsInfinity(number) || double.IsInfinity(exponent))
            return number > 1 == exponent > 0 ? double.PositiveInfinity : 0;

        var (high, low) = Log(number);
        double product = high * exponent;
        return Exp(product, ProductRest(high, exponent, product) + low * exponent);
    }

    /// <summary>The angle less a whole number of quarter turns, in two parts, and that number modulo 4.</summary>
    static (int Quarter, double High, double Low) ReduceToEighth(double radians)
    {
        if (Math.Abs(radians) > LargestAccurateAngle) radians %= 2 * Math.PI;
        double quarters = Math.Round(radians * (2 / Math.PI));
        double near = radians - quarters * HalfPi1;
        double second = quarters * HalfPi2;
        double first = near - second;
        double rest = near - first - second - quarters * HalfPi3;
        double high = first + rest;
        return ((int)quarters & 3, high, first - high + rest);
    }

    // Taylor series, exact enough up to π/4.
    static double SinNearZero(double high, double low)
    {
        double z = high * high;
        double series = -1.0 / 6 + z * (1.0 / 120 + z * (-1.0 / 5040 + z * (1.0 / 362880 + z * (-1.0 / 39916800
            + z * (1.0 / 6227020800 + z * (-1.0 / 1307674368000 + z * (1.0 / 355687428096000)))))));
        return high + (z * high * series + low * (1 - 0.5 * z));
    }

    static double CosNearZero(double high, double low)
    {
        double z = high * high;
        double series = 1.0 / 24 + z * (-1.0 / 720 + z * (1.0 / 40320 + z * (-1.0 / 3628800 + z * (1.0 / 479001600
            + z * (-1.0 / 87178291200 + z * (1.0 / 20922789888000 + z * (-1.0 / 6402373705728000)))))));
        double half = 0.5 * z;
        double start = 1 - half;
        return start + (1 - start - half + (z * z * series - high * low));
    }

    /// <summary>From the nearest known angle: atan t = atan c + atan((t − c) / (1 + t·c)).</summary>
    static double AtanUpToOne(double ratio)
    {
        if (double.IsNaN(ratio)) return double.NaN;
        int nearest = (int)Math.Round(ratio * 8);
        double known = nearest / 8.0;
        double rest = (ratio - known) / (1 + ratio * known);
        double z = rest * rest;
        double series =
            -1.0 / 3 + z * (1.0 / 5 + z * (-1.0 / 7 + z * (1.0 / 9 + z * (-1.0 / 11 + z * (1.0 / 13 + z * (-1.0 / 15))))));
        var (high, low) = ArcTangents[nearest];
        return high + (rest + (rest * z * series + low));
    }

    /// <summary>
    /// The natural logarithm in two parts. With number = m · 2^e and s = (m − 1) / (m + 1), it is
    /// e · ln 2 + 2(s + s³/3 + s⁵/5 + …).
    /// </summary>
    static (double High, double Low) Log(double number)
    {
        int exponent = Math.ILogB(number);
        double m = Math.ScaleB(number, -exponent);
        if (m > 1.4142135623730951)
        {
            m *= 0.5;
            exponent++;
        }
        double numerator = m - 1;
        double denominator = m + 1;
        double s = numerator / denominator;
        double product = s * denominator;
        double denominatorRest = m - (denominator - 1);
        double sRest = (numerator - product - ProductRest(s, denominator, product) - s * denominatorRest) / denominator;

        double z = s * s;
        double series = 0.0;
        for (int n = 23; n >= 3; n -= 2) series = series * z + 2.0 / n;
        double small = 2 * sRest + s * z * series + exponent * Ln2Low;
        double large = exponent * Ln2High;
        double sum = large + 2 * s;
        double sumRest = Math.Abs(large) > Math.Abs(2 * s) ? large - sum + 2 * s : 2 * s - sum + large;
        double high = sum + (sumRest + small);
        return (high, sum - high + (sumRest + small));
    }

    static double Exp(double high, double low)
    {
        if (high > 710) return double.PositiveInfinity;
        if (high < -746) return 0;
        double exponent = Math.Round(high / (Ln2High + Ln2Low));
        double near = high - exponent * Ln2High;
        double rest = low - exponent * Ln2Low;
        double power = near + rest;
        double series = 0.0;
        for (int n = 14; n >= 2; n--) series = (series * power + 1) / n;
        // (((1/14)·p + 1)/13 …)/2 leaves the terms from p²/2! on; the first two keep their lost digits.
        return Math.ScaleB(1 + (near + (rest + power * power * series)), (int)exponent);
    }

    /// <summary>The rounding error of <paramref name="product"/> = a · b, from the exact products of their halves.</summary>
    static double ProductRest(double a, double b, double product)
    {
        var (aHigh, aLow) = Halve(a);
        var (bHigh, bLow) = Halve(b);
        return aHigh * bHigh - product + aHigh * bLow + aLow * bHigh + aLow * bLow;
    }

    static (double High, double Low) Halve(double number)
    {
        const ulong upperHalf = 0xFFFFFFFF_F8000000;
        double high = BitConverter.UInt64BitsToDouble(BitConverter.DoubleToUInt64Bits(number) & upperHalf);
        return (high, number - high);
    }
}
