using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Economy;

public sealed class ShopTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(true, 200, "game_family|phrase|set_1", "game_family|phrase|set_1")]
    [InlineData(true, 100, "collectible|space|space-01", "collectible|space|space-01")]
    [InlineData(false, 300, "game_family|phrase|set_4")]
    [InlineData(false, 300, "game_family|phrase|set_1", "game_family|phrase|set_99")]
    [InlineData(false, 300, "game_family|phrase|set_2")]
    [InlineData(false, 300, "")]
    public void TheServerSetsThePriceAndRefusesInvalidPurchases(bool isSold, int left, params string[] cart)
    {
        var account = table.Server.Accounts.Create("Anna")!;
        var anna = table.Login(token: table.Server.Accounts.IssueToken(account));
        table.Server.Coins.Change(account.Id, 300 - table.Server.Coins.Balance(account.Id), "test");

        anna.Client.Request(ExtensionRequestTypes.CHECKOUT_REQUEST, new() { ["a"] = cart });
        table.Until(() => anna.Heard.Count > 0);

        Assert.StartsWith($"Cx {{\"A\":{(isSold ? "true" : "false")}", anna.Heard[0]);
        Assert.Equal(left, table.Server.Coins.Balance(account.Id));
        Assert.Equal(isSold, table.Server.Products.Load(account.Id).ToRecords().Count > 0);
    }

    [Fact]
    public void OnlyUsableProductsAreStoredAsActive()
    {
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        var anna = table.Login(token: token);
        table.Server.Products.Add(account.Id, table.Server.Products.Catalogue.Find("game_family|design|bmarble")!);

        anna.Client.Request(ExtensionRequestTypes.UPDATE_ACTIVE_PRODUCT_REQUEST, new()
        {
            ["A"] = new[] { "game_family|design|bmarble", "game_family|design|blava", "game_family|phrase|set_0", "x" },
        });
        table.Turn();

        Assert.Equal(
            ["game_family|design|bmarble", "game_family|phrase|set_0"], table.Login(token: token).Answer!.ActiveProducts);
    }

    [Fact]
    public void PlayersCantShowACueTheyDontOwn()
    {
        var account = table.Server.Accounts.Create("Anna")!;
        var anna = table.Login(token: table.Server.Accounts.IssueToken(account));
        var cue = table.Server.Products.Catalogue.Cues.FindProduct("cfire")!;
        Assert.False(IsShown());
        table.Server.Products.Add(account.Id, cue);
        Assert.True(IsShown());

        bool IsShown()
        {
            anna.Client.SetUserVariable(UserSfsVariables.SECONDARY_DESIGN, cue.Name);
            table.Turn();
            return table.Server.FindSession(account.Id)!.User!.Variables.Has(UserSfsVariables.SECONDARY_DESIGN);
        }
    }

    [Fact]
    public void TheStoreSendsItsPricesAndLaterOnlyChanges()
    {
        var guest = table.Login();
        SfsObject? body = null;
        guest.Client.ExtensionResponse += (_, answer) => body = answer;
        guest.Client.Request(ExtensionRequestTypes.VIRTUAL_STORE, []);
        table.Until(() => body != null);
        Assert.Equal(5000, Read()[0].categories[0].products[1].saleAmount);

        // A client that has the current prices gets only changes.
        body = null;
        var mine = new ProductCatalogue();
        guest.Client.Request(ExtensionRequestTypes.VIRTUAL_STORE, new() { ["v"] = mine.Fingerprint });
        for (int turn = 0; turn < 5; turn++) table.Turn();
        Assert.Null(body);
        Assert.Equal("cbasic costs 900 of 1000 coins now", table.Server.Operator.Run("sale cbasic 900"));
        table.Until(() => body != null);
        mine.Take(Read());
        Assert.Equal(
            (900, table.Server.Products.Catalogue.Fingerprint),
            (mine.Cues.FindProduct("cbasic")!.SaleCost, mine.Fingerprint));
        Assert.Equal("cbasic costs 1000 of 1000 coins now", table.Server.Operator.Run("sale cbasic 5000"));

        List<FamilyDto<StoreProductDto>> Read() =>
            new Serializer().Deserialize<List<FamilyDto<StoreProductDto>>>(body!.Get<string>("store"));
    }
}
