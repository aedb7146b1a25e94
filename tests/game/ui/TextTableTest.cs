using Zorvanta.Texts;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>A row of texts.tsv that a translator got wrong stops the build at its line.</summary>
public class TextTableTest
{
    const string Heading = "source\tkey\tEnglish\tSpanish\tFrench\tPortuguese";
    /// <summary>
    /// The last case below repeats this key with a blank for the underscore, and the two must count
    /// as the same name.
    /// </summary>
    const string Good = "Core\tShop/BUY_NOW\tBuy <%price%>\tCompra <%price%>\tAcheter <%price%>\tCompre <%price%>";

    [Theory]
    [InlineData("Core\tShop/HI\tHi\tHola\tSalut", "A row needs")]
    [InlineData("", "A row needs")]
    [InlineData("Core\tShop/HI\tHi\tHola\t\tOi", "French is missing")]
    [InlineData("Core\tShop/HI\tHi \tHola\tSalut\tOi", "English has blanks")]
    [InlineData("Core\tShop/HI\tHi %name%\tHola %nombre%\tSalut %name%\tOi %name%", "placeholders differ")]
    [InlineData("Core\tShop/HI\t1 hat|%count% hats\t%count% gorros\t1 chapeau|%count% chapeaux\t1 gorro|%count% gorros", "two forms")]
    [InlineData("Core\tShop/HI\tHi!\tHola!\tSalut\u00a0!\tOi!", "opening mark")]
    [InlineData("Core\tShop/HI\tHi!\t¡Hola!\tSalut !\tOi!", "non-breaking space")]
    [InlineData("Shop\tShop/HI\tHi\tHola\tSalut\tOi", "Core or Game")]
    [InlineData("Core\tShop/1ST\tHi\tHola\tSalut\tOi", "is no key")]
    [InlineData("Core\tHI\tHi\tHola\tSalut\tOi", "is no key")]
    [InlineData("Core\tShop/BUY NOW\tHi\tHola\tSalut\tOi", "stands in line 2 already")]
    public void ABadRowIsNamedByItsLine(string row, string fault)
    {
        var faults = new List<(int Line, string Fault)>();
        // Replace tells capitals from small letters, so it turns the key into Shop/SELL_NOW and
        // leaves the texts alone. This row shows that reading goes on after a fault.
        string source = TextTable.Accessors(
            [Heading, Good, row, Good.Replace("BUY", "SELL")], (line, wrong) => faults.Add((line, wrong)));

        var (line, wrong) = Assert.Single(faults);
        Assert.Equal(3, line);
        Assert.Contains(fault, wrong);
        Assert.Contains("BUY_NOW => Get(\"Shop/BUY_NOW\")", source);
        Assert.Contains("SELL_NOW", source);
    }
}
