using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class MyUtilsTest : IDisposable
{
    // Each thread has a language, and an earlier test may have changed this one's.
    public MyUtilsTest() => Trans.Localizer.Language = LanguageType.ENGLISH;

    public void Dispose() => Trans.Localizer.Language = LanguageType.ENGLISH;

    [Theory]
    [InlineData("English", "-1,234,567", "2,000.5", "36%", "000,005", "0 free spins", "5 Mar 2030, 9:07")]
    [InlineData("Spanish", "-1.234.567", "2.000,5", "36_%", "000.005", "0 tiradas gratis", "5 mar 2030, 9:07")]
    [InlineData("French", "-1_234_567", "2_000,5", "36_%", "000_005", "0 tour gratuit", "5 mars 2030, 9:07")]
    [InlineData("Portuguese", "-1.234.567", "2.000,5", "36%", "000.005", "0 giro grátis", "5 mar 2030, 9:07")]
    public void EachLanguageWritesNumbersItsOwnWay(
        string language, string whole, string decimals, string percent, string filled, string none, string date)
    {
        Trans.Localizer.Language = language;
        Assert.Equal(whole.Replace('_', '\u00A0'), MyUtils.NumberToPoints(-1234567));
        Assert.Equal(decimals.Replace('_', '\u00A0'), MyUtils.NumberToDecimals(2000.5));
        Assert.Equal(percent.Replace('_', '\u00A0'), MyUtils.NumberToPercent(0.36));
        Assert.Equal(filled.Replace('_', '\u00A0'), MyUtils.FillNumber(5, 6, true));
        Assert.Equal(none, Trans.MiniSlots.free_spins(0));
        Assert.Equal(date, MyUtils.DateToText(new DateTime(2030, 3, 5, 9, 7, 0)));
    }

    [Theory]
    [InlineData(123, 3, true, "123")]
    [InlineData(123456, 6, true, "123,456")]
    [InlineData(1000, 0, true, "1,000")]
    [InlineData(7, 2, false, "07")]
    public void FillsANumberUpToItsLength(int number, int length, bool points, string text) =>
        Assert.Equal(text, MyUtils.FillNumber(number, length, points));

    [Fact]
    public void CountsWholeSecondsBetweenTwoDates()
    {
        var date = new DateTime(2030, 1, 1);
        Assert.Equal(2, MyUtils.TwoDatesSubtraction(date.AddSeconds(2.5), date));
        Assert.Equal(0, MyUtils.TwoDatesSubtraction(date, date.AddSeconds(9)));
    }
}
