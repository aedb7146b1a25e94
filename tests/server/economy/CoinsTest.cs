using Microsoft.Data.Sqlite;
using Zorvanta.Contract;
using Zorvanta.Contract.Economy;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Economy;

public sealed class CoinsTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("coins").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void APrizeIsPaidOnceAndNoBalanceFallsBelowZero()
    {
        using var table = new Table();
        long anna = table.Server.Accounts.Create("Anna")!.Id;
        var coins = table.Server.Coins;

        Assert.True(coins.ChangeOnce(anna, 100, "prize", "level 1"));
        Assert.False(coins.ChangeOnce(anna, 100, "prize", "level 1"));
        Assert.False(coins.Change(anna, -101, "bet"));
        Assert.True(coins.Change(anna, -50, "bet"));
        Assert.True(coins.Change(anna, -50, "bet"));
        Assert.Equal(0, coins.Balance(anna));
        coins.Change(anna, int.MaxValue, "prize");
        coins.Change(anna, 1, "prize");
        Assert.Equal(int.MaxValue, coins.Balance(anna));
    }

    [Fact]
    public void KillingTheServerNeitherCreatesNorLosesCoins()
    {
        const int clients = 5, servers = 6, gift = 30_000;
        var random = new Random(1);
        var catalogue = new ProductCatalogue();
        Product[] cheap =
            [.. catalogue.Categories.SelectMany(category => category.Products).Where(product => product.Cost < 5000)];
        var tables = new List<Table>();
        var tokens = new List<string>();
        string data = folder;
        for (int server = 0; server < servers; server++)
        {
            // The previous server is killed before it has handled all requests.
            if (server > 0) data = Table.Kill(data);
            var table = new Table(data);
            tables.Add(table);
            for (int client = tokens.Count; client < clients; client++)
            {
                var account = table.Server.Accounts.Create($"Player{client}")!;
                table.Server.Coins.Change(account.Id, gift, "gift");
                tokens.Add(table.Server.Accounts.IssueToken(account));
            }
            var players = tokens.Select(token => table.Login(token: token)).ToArray();
            for (int request = 0; request < 40; request++)
            {
                Request(players[random.Next(clients)]);
                if (random.Next(3) == 0) table.Turn();
            }
        }

        var last = tables[^1].Server;
        using var book = new SqliteConnection($"Data Source={Path.Combine(data, "server.db")};Pooling=False");
        book.Open();
        int spent = 0;
        foreach (string token in tokens)
        {
            var account = last.Accounts.FindByToken(token)!;
            using var sum = new SqliteCommand($"SELECT sum(amount) FROM coins WHERE account = {account.Id}", book);
            Assert.Equal(last.Coins.Balance(account.Id), (long)sum.ExecuteScalar()!);

            var products = last.Products.Load(account.Id);
            int worth = products.Catalogue.Categories.SelectMany(category => category.Products)
                .Sum(product => products.Stock(product) * product.Cost);
            int bonus = BonusLadder.Regular.CalculateLoginBonus(1);
            Assert.Equal(gift + bonus - worth, last.Coins.Balance(account.Id));
            spent += worth;
        }
        Assert.True(spent > clients * gift / 2);
        tables.ForEach(table => table.Dispose());

        void Request(Guest player)
        {
            string[] cart = [.. random.GetItems(cheap, random.Next(1, 4)).Select(product => product.CheckoutId)];
            player.Client.Request(ExtensionRequestTypes.CHECKOUT_REQUEST, new() { ["a"] = cart });
        }
    }

    [Fact]
    public void EachFurtherDayBringsALargerBonus()
    {
        using var table = new Table();
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        var seen = new List<(int, bool, int)>();
        foreach (int days in (int[])[0, 0, 1, 1, 2, 1])
        {
            table.Clock.Advance(TimeSpan.FromDays(days));
            var anna = table.Login(token: token);
            var answer = anna.Answer!;
            int coins = new Serializer().Deserialize<Contract.Players.PlayerDto>(answer.PlayerData).coin.amount;
            seen.Add((answer.LoginBonus, answer.HasLoginBonus, coins));
            anna.Client.Disconnect();
            table.Turn();
        }
        Assert.Equal([(1, true, 500), (1, false, 500), (2, true, 1050), (3, true, 1650), (1, true, 2150), (2, true, 2700)], seen);
    }
}
