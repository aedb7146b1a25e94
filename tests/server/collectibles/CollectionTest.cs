using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Collectibles;

public sealed class CollectionTest
{
    [Fact]
    public void CardsStayNewUntilSeen()
    {
        using var table = new Table();
        var (server, account) = (table.Server, table.Server.Accounts.Create("Anna")!);
        string token = server.Accounts.IssueToken(account);
        var anna = table.Login(token: token);
        var space = server.Products.Catalogue.FindCategory(ProductCatalogue.COLLECTIBLE_FAMILY, "space")!;
        var cards = space.Products.Cast<Collectible>().ToArray();

        foreach (var card in (Collectible[])[.. cards, cards[0]]) server.Products.Add(account.Id, card);
        string[] seen = [cards[0].CheckoutId, cards[1].CheckoutId, "no card"];
        anna.Client.Request(ExtensionRequestTypes.CARDS_SEEN_REQUEST, new() { ["A"] = seen });
        table.Turn();
        server.Products.Add(account.Id, cards[0]);

        var mine = new PlayerProducts(new());
        mine.Take(new Serializer().Deserialize<List<FamilyDto<ProductDto>>>(table.Login(token: token).Answer!.Products));
        Product Mine(int number) => mine.Catalogue.Find(cards[number].CheckoutId)!;
        Assert.Equal((3, false), (mine.Stock(Mine(0)), mine.IsNew(Mine(0))));
        Assert.Equal((1, true), (mine.Stock(Mine(2)), mine.IsNew(Mine(2))));
    }
}
