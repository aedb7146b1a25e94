using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;

namespace Zorvanta.Server.Tests.Economy;

public sealed class ProductTest
{
    static readonly VipStatusDto Regular = new(), Vip = new() { vipEnable = true }, Premium = new() { premiumEnable = true };

    readonly PlayerProducts mine = new(new ProductCatalogue());

    [Fact]
    public void EveryProductIsFoundByItsId()
    {
        var catalogue = mine.Catalogue;
        Assert.Equal(40000, catalogue.Find("collectible|space|space-12")!.Cost);
        Assert.All(
            catalogue.Categories.SelectMany(all => all.Products),
            product => Assert.Same(product, catalogue.Find(product.CheckoutId)));
        Assert.All(["", "game_family|design", "game_family|design|cfire", "a|b|c|d"], id => Assert.Null(catalogue.Find(id)));
    }

    [Fact]
    public void PricesFollowTheStoreButNeverRise()
    {
        var (red, card) = (Find("game_family|design|bclassicred"), Find("collectible|space|space-01"));
        foreach (var (sale, price) in new[] { (0, 5000), (1000, 1000), (-5, 1000), (9000, 5000) })
        {
            red.UpdateSaleCost(sale);
            Assert.Equal(price, mine.CostOf(red));
        }
        mine.SetStock(red, 1);
        mine.SetStock(card, 1);
        Assert.Equal((0, 100), (mine.CostOf(red), mine.CostOf(card)));
    }

    [Fact]
    public void TheStoreSortsProductsButTheDefaultTableStays()
    {
        var tables = mine.Catalogue.Tables;
        mine.Catalogue.Take([new() { name = "game_family", categories = [new() { name = "design", products =
        [
            new() { name = "bmarble", saleAmount = 700 }, new() { name = "bneon", isVip = true }, new() { name = "later" },
        ] }] }]);

        Assert.Equal(["bmarble", "bneon", "bclassicgreen", "bclassicred"], tables.Products.Take(4).Select(table => table.Name));
        Assert.Equal("bclassicgreen", mine.GetActive(tables).Name);
    }

    [Fact]
    public void VipAndPremiumPlayersCanUseCuesTheyDontOwn()
    {
        Product[] cues = [.. new[] { "cclassic", "cbasic", "cfire" }.Select(name => mine.Catalogue.Cues.FindProduct(name)!)];
        bool[] Usable(VipStatusDto status) => [.. cues.Select(product => mine.IsProductActivable(product, status))];

        Assert.Equal([true, false, false], Usable(Regular));
        Assert.Equal([true, false, true], Usable(Vip));
        Assert.Equal([true, true, true], Usable(Premium));
        mine.SetStock(cues[1], 1);
        Assert.Equal([true, true, false], Usable(Regular));
    }

    [Fact]
    public void OwnedProductsAreRestoredFromTheirRecords()
    {
        mine.SetStock(Find("collectible|space|space-01"), 3);
        mine.SetStock(Find("game_family|phrase|set_3"), 1);
        var there = new PlayerProducts(new ProductCatalogue());
        there.Take(mine.ToRecords());

        Assert.Equal(3, there.Stock(there.Catalogue.Find("collectible|space|space-01")!));
        Assert.Equivalent(mine.ToRecords(), there.ToRecords());
    }

    [Theory]
    [InlineData(1, 500, 1500, 3000)]
    [InlineData(6, 750, 2250, 4500)]
    [InlineData(9, 750, 2250, 4500)]
    public void BonusesGrowForSixDays(int day, int regular, int vip, int premium) => Assert.Equal(
        [regular, vip, premium],
        new[] { Regular, Vip, Premium }.Select(status => BonusLadder.Of(status).CalculateLoginBonus(day)));

    [Theory]
    [InlineData(99, 0, 100)]
    [InlineData(100, 1, 316)]
    [InlineData(315, 1, 316)]
    [InlineData(316, 2, 694)]
    [InlineData(51375, 20, 57806)]
    public void LevelsAndTheirPointsAgree(long points, int level, long next)
    {
        Assert.Equal(level, LevelCalculator.CalculateLevel(points));
        Assert.Equal(next, LevelCalculator.CalculateMinimumScoreToReachLevel(level + 1));
        Assert.Equal(level, LevelCalculator.CalculateSlotsLevel(points * 100 + 99));
        Assert.InRange(LevelCalculator.PercentageToNextLevel(points), 0.0001f, 1);
    }

    Product Find(string id) => mine.Catalogue.Find(id)!;
}
