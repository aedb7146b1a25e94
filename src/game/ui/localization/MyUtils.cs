using System.Globalization;

namespace Zorvanta.Game.Ui;

/// <summary>Formats numbers, percentages and dates in the player's language.</summary>
public static class MyUtils
{
    const string NoBreak = "\u00A0";

    static readonly Habits English = new(thousands: ",", decimals: ".", percent: "%", isNoneSingular: false);

    static readonly Dictionary<string, Habits> Languages = new()
    {
        [LanguageType.ENGLISH] = English,
        [LanguageType.SPANISH] = new(thousands: ".", decimals: ",", percent: NoBreak + "%", isNoneSingular: false),
        [LanguageType.FRENCH] = new(thousands: NoBreak, decimals: ",", percent: NoBreak + "%", isNoneSingular: true),
        [LanguageType.PORTUGUESE] = new(thousands: ".", decimals: ",", percent: "%", isNoneSingular: true),
    };

    static Habits Current => Languages.GetValueOrDefault(Trans.Localizer.Language, English);

    /// <summary>1234567 is 1,234,567 in English and 1.234.567 in Spanish.</summary>
    public static string NumberToPoints(long value) => value.ToString("N0", Current.Numbers);

    /// <summary>A multiple of the bet, such as ×1,000.</summary>
    public static string NumberToTimes(long value) => "×" + NumberToPoints(value);

    /// <summary>With up to two decimals, but without trailing zeros.</summary>
    public static string NumberToDecimals(double value) => value.ToString("#,0.##", Current.Numbers);

    /// <summary>A half is 50% in English and 50 % in Spanish.</summary>
    public static string NumberToPercent(double share) => share.ToString("P0", Current.Numbers);

    /// <summary>Whether a number takes the singular. In French and Portuguese 0 does, as in "0 pièce".</summary>
    public static bool IsSingular(long count) => count == 1 || count == 0 && Current.IsNoneSingular;

    /// <summary>A day and its time, such as 5 Mar 2030, 14:05.</summary>
    public static string DateToText(DateTime date) =>
        $"{date.Day} {Trans.Get($"MatchesList/month_{date.Month}")} {date.Year}, {date.Hour}:{date.Minute:00}";

    /// <summary>The number with leading zeros up to a length, its thousands separated if wanted.</summary>
    public static string FillNumber(int number, int totalLength, bool addPoints)
    {
        string digits = number.ToString("D" + totalLength, CultureInfo.InvariantCulture);
        if (!addPoints) return digits;
        int first = number < 0 ? 1 : 0;
        for (int i = digits.Length - 3; i > first; i -= 3) digits = digits.Insert(i, Current.Numbers.NumberGroupSeparator);
        return digits;
    }

    /// <summary>The seconds from the smaller date to the bigger one; 0 if they are the other way round.</summary>
    public static int TwoDatesSubtraction(DateTime biggerDate, DateTime smallerDate) =>
        biggerDate < smallerDate ? 0 : (int)Math.Round((biggerDate - smallerDate).TotalSeconds);

    /// <param name="percent">The percent sign, with a space before it if the language has one.</param>
    /// <param name="isNoneSingular">Whether 0 takes the singular.</param>
    sealed class Habits(string thousands, string decimals, string percent, bool isNoneSingular)
    {
        public NumberFormatInfo Numbers { get; } = new()
        {
            NumberGroupSeparator = thousands,
            NumberDecimalSeparator = decimals,
            PercentSymbol = percent,
            PercentPositivePattern = 1,
            PercentNegativePattern = 1,
        };

        public bool IsNoneSingular => isNoneSingular;
    }
}
