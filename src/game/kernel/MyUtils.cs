using System.Globalization;

namespace Zorvanta.Game.Kernel;

/// <summary>How numbers and spans of time are written on the screen.</summary>
public static class MyUtils
{
    static readonly NumberFormatInfo Points = new() { NumberGroupSeparator = ".", NumberDecimalSeparator = "," };

    /// <summary>1234567 is 1.234.567.</summary>
    public static string NumberToPoints(long value) => value.ToString("N0", Points);

    /// <inheritdoc cref="NumberToPoints(long)"/>
    public static string NumberToPoints(double value) => value.ToString("N0", Points);

    /// <summary>With up to two decimals, where they count: 1.5 is 1,5.</summary>
    public static string NumberToDecimals(double value) => value.ToString("#,0.##", Points);

    /// <summary>The number with leading zeros up to a length, its thousands separated by points if wanted.</summary>
    public static string FillNumber(int number, int totalLength, bool addPoints)
    {
        string digits = number.ToString("D" + totalLength, CultureInfo.InvariantCulture);
        if (!addPoints) return digits;
        int first = number < 0 ? 1 : 0;
        for (int i = digits.Length - 3; i > first; i -= 3) digits = digits.Insert(i, ".");
        return digits;
    }

    /// <summary>The whole seconds from the smaller date to the bigger; 0 when they are the other way round.</summary>
    public static int TwoDatesSubtraction(DateTime biggerDate, DateTime smallerDate) =>
        biggerDate < smallerDate ? 0 : (int)Math.Round((biggerDate - smallerDate).TotalSeconds);
}
