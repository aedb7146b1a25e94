namespace Zorvanta.Contract.Economy;

/// <summary>A picture card. Its category is its topic, and its name, such as "space-01", is also that of its picture.</summary>
public sealed class Collectible(string topic, int number, int cost) : Product($"{topic}-{number:00}", cost)
{
    static readonly int[] LongLadder =
    [
        100, 200, 300, 400, 500, 600, 800, 1000, 1300, 1600, 2000, 2500, 3000, 3500, 4000, 5000, 6000, 7000, 8000, 9000, 10000,
        12000, 14000, 16000, 18000, 20000, 25000, 30000, 35000, 40000, 45000, 50000, 60000, 70000, 80000, 90000,
    ];

    static readonly int[] MiddleLadder =
    [
        100, 300, 500, 1000, 1500, 2000, 3000, 4000, 5000, 6000, 8000, 10000, 12000, 14000, 17000, 20000, 23000, 26000, 30000,
        35000, 40000, 50000, 60000, 70000,
    ];

    static readonly int[] ShortLadder = [100, 500, 1000, 2500, 5000, 7000, 10000, 15000, 20000, 25000, 30000, 40000];

    /// <summary>The topics in the order in which they open, with the price of each card.</summary>
    static readonly (string Topic, int[] Costs)[] Topics =
    [
        ("landmarks", LongLadder),
        ("fast-food", MiddleLadder),
        ("space", ShortLadder),
        ("animals", LongLadder),
        ("wild-west", ShortLadder),
        ("camping", ShortLadder),
        ("classic-tales", MiddleLadder),
        ("horror", MiddleLadder),
        ("hollywood", MiddleLadder),
        ("pirates", MiddleLadder),
    ];

    const int OpenAtFirst = 4, CardsPerTopic = 20;

    /// <summary>How many cards fit on a page.</summary>
    public const int PerPage = 12;

    public string Topic => topic;

    /// <summary>The position within the topic, from 1.</summary>
    public int Number => number;

    /// <summary>The page within the topic, from 0.</summary>
    public int Page => (number - 1) / PerPage;

    public override bool IsStockable => true;

    /// <summary>Does nothing: cards are never reserved for VIPs.</summary>
    public override void UpdateIsVip(bool isVipProduct) { }

    /// <summary>
    /// How many more different cards the player needs before a topic opens; 0 if it is open. The slot machine deals only cards of
    /// open topics.
    /// </summary>
    public static int CardsToOpen(ProductCategory topic, PlayerProducts products)
    {
        var topics = products.Catalogue.Categories.Where(category => category.Family == topic.Family).ToList();
        int owned = topics.Sum(category => category.Products.Count(products.IsBuyed));
        return Math.Max(0, (topics.IndexOf(topic) + 1 - OpenAtFirst) * CardsPerTopic - owned);
    }

    internal static IEnumerable<Collectible> CreateAll() =>
        Topics.SelectMany(entry => entry.Costs.Select((cost, index) => new Collectible(entry.Topic, index + 1, cost)));
}
