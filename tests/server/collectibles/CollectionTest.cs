using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Collectibles;

public sealed class CollectionTest
{
    [Fact]
    public void AFullTopicIsPaidOnceAndCardsStayNewUntilSeen()
    {
        using var table = new Table();
        var (server, account) = (table.Server, table.Server.Accounts.Create("Anna")!);
        string token = server.Accounts.IssueToken(account);
        var anna = table.Login(token: token);
        int before = server.Coins.Balance(account.Id);
        var space = server.Products.Catalogue.FindCategory(ProductCatalogue.COLLECTIBLE_FAMILY, "space")!;
        var cards = space.Products.Cast<Collectible>().ToArray();

        foreach (var card in cards[1..]) server.Collection.Add(account.Id, card);
        Assert.Equal(before, server.Coins.Balance(account.Id));
        server.Collection.Add(account.Id, cards[0]);
        server.Collection.Add(account.Id, cards[0]);
        Assert.Equal(before + Collectible.PrizeOf(space), server.Coins.Balance(account.Id));

        string[] seen = [cards[0].CheckoutId, cards[1].CheckoutId, "no card"];
        anna.Client.Request(ExtensionRequestTypes.CARDS_SEEN_REQUEST, new() { ["A"] = seen });
        table.Turn();
        server.Collection.Add(account.Id, cards[0]);

        var mine = new PlayerProducts(new());
        mine.Take(new Serializer().Deserialize<List<FamilyDto<ProductDto>>>(table.Login(token: token).Answer!.Products));
        Product Mine(int number) => mine.Catalogue.Find(cards[number].CheckoutId)!;
        Assert.Equal((3, false), (mine.Stock(Mine(0)), mine.IsNew(Mine(0))));
        Assert.Equal((1, true), (mine.Stock(Mine(2)), mine.IsNew(Mine(2))));
    }
}
