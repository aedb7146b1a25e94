using Zorvanta.Contract.Economy;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Collectibles;

/// <summary>The player's cards, topic by topic: how full each is, which are open, and which cards are new.</summary>
public sealed class CardCollection(ProductManager products, ISmartfoxServerMediator server, HomeMenu menu)
{
    /// <summary>In the order in which they open.</summary>
    public IReadOnlyList<ProductCategory> Topics { get; } =
        [.. products.Products.Catalogue.Categories.Where(category => category.Family == ProductCatalogue.COLLECTIBLE_FAMILY)];

    /// <summary>The first topic that isn't open yet; none when all are.</summary>
    public ProductCategory? NextTopic => Topics.FirstOrDefault(topic => !IsOpen(topic));

    /// <inheritdoc cref="Collectible.CardsToOpen"/>
    public int CardsToOpen(ProductCategory topic) => Collectible.CardsToOpen(topic, products.Products);

    public bool IsOpen(ProductCategory topic) => CardsToOpen(topic) == 0;

    /// <summary>Whether the player can look at a card: in a closed topic, only at those that they own.</summary>
    public bool IsVisible(Collectible card) => IsOpen(card.Category) || Stock(card) > 0;

    /// <summary>Whether there is anything to look at in a topic.</summary>
    public bool IsVisible(ProductCategory topic) => IsOpen(topic) || CountOwned(topic) > 0;

    public int CountOwned(ProductCategory topic) => topic.Products.Count(products.Products.IsBuyed);

    public bool IsFull(ProductCategory topic) => topic.Products.All(products.Products.IsBuyed);

    public int CountNew(ProductCategory topic) => topic.Products.Count(products.Products.IsNew);

    public int Stock(Collectible card) => products.Products.Stock(card);

    public bool IsNew(Collectible card) => products.Products.IsNew(card);

    /// <summary>The cards of one page of the book.</summary>
    public static IReadOnlyList<Collectible> PageOf(ProductCategory topic, int page) =>
        [.. topic.Products.Cast<Collectible>().Where(card => card.Page == page).OrderBy(card => card.Number)];

    public static int CountPages(ProductCategory topic) => (topic.Products.Count + Collectible.PerPage - 1) / Collectible.PerPage;

    /// <summary>The player has looked at these new cards.</summary>
    public void NoteSeen(IReadOnlyList<Collectible> cards)
    {
        if (cards.Count == 0) return;
        foreach (var card in cards) products.Products.SetNew(card, false);
        server.RequestCardsSeen(new() { Cards = [.. cards.Select(card => card.CheckoutId)] });
        CountNews();
    }

    /// <summary>Tells the lobby how many cards wait to be looked at.</summary>
    public void CountNews() => menu.SetNews(HomePlace.Collectibles, Topics.Sum(CountNew));
}
