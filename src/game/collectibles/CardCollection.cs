using Zorvanta.Contract.Economy;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Collectibles;

/// <summary>The player's picture cards by topic: how many they own, which topics are open, and which cards are new.</summary>
public sealed class CardCollection(ProductManager products, ISmartfoxServerMediator server, HomeMenu menu)
{
    /// <summary>The topics in the order in which they open.</summary>
    public IReadOnlyList<ProductCategory> Topics { get; } =
        [.. products.Products.Catalogue.Categories.Where(category => category.Family == ProductCatalogue.COLLECTIBLE_FAMILY)];

    /// <summary>The first topic that isn't open yet, or null if all are.</summary>
    public ProductCategory? NextTopic => Topics.FirstOrDefault(topic => !IsOpen(topic));

    /// <inheritdoc cref="Collectible.CardsToOpen"/>
    public int CardsToOpen(ProductCategory topic) => Collectible.CardsToOpen(topic, products.Products);

    public bool IsOpen(ProductCategory topic) => CardsToOpen(topic) == 0;

    /// <summary>Whether the player can look at a card: in a closed topic, only at those that they own.</summary>
    public bool IsVisible(Collectible card) => IsOpen(card.Category) || Stock(card) > 0;

    /// <summary>Whether there is anything to look at in a topic.</summary>
    public bool IsVisible(ProductCategory topic) => IsOpen(topic) || CountOwned(topic) > 0;

    public int CountOwned(ProductCategory topic) => topic.Products.Count(products.Products.IsBuyed);

    public int CountNew(ProductCategory topic) => topic.Products.Count(products.Products.IsNew);

    public int Stock(Collectible card) => products.Products.Stock(card);

    public bool IsNew(Collectible card) => products.Products.IsNew(card);

    /// <summary>Returns the cards of one page of the book.</summary>
    public static IReadOnlyList<Collectible> PageOf(ProductCategory topic, int page) =>
        [.. topic.Products.Cast<Collectible>().Where(card => card.Page == page).OrderBy(card => card.Number)];

    public static int CountPages(ProductCategory topic) => (topic.Products.Count + Collectible.PerPage - 1) / Collectible.PerPage;

    /// <summary>Marks cards as seen, here and on the server.</summary>
    public void NoteSeen(IReadOnlyList<Collectible> cards)
    {
        if (cards.Count == 0) return;
        foreach (var card in cards) products.Products.SetNew(card, false);
        server.RequestCardsSeen(new() { Cards = [.. cards.Select(card => card.CheckoutId)] });
        CountNews();
    }

    /// <summary>Shows in the lobby how many cards are new.</summary>
    public void CountNews() => menu.SetNews(HomePlace.Collectibles, Topics.Sum(CountNew));
}
