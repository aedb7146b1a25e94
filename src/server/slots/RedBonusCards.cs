using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;

namespace Zorvanta.Server.Slots;

/// <summary>The sixteen cards of the red bonus at the mini slots. The player turns one and gets the product on it.</summary>
sealed record RedBonusCards(Product Prize, List<Product> Others)
{
    const int Count = 16;

    /// <summary>Returns the products that a player can win: all that they could buy and use now.</summary>
    public static IEnumerable<Product> OfferTo(PlayerProducts owned, Sex sex) => owned.Catalogue.Categories
        .Where(category =>
            category.Family != ProductCatalogue.COLLECTIBLE_FAMILY || Collectible.CardsToOpen(category, owned) == 0)
        .SelectMany(category => category.Products)
        .Where(product => !product.IsVipProduct && owned.CostOf(product) > 0
            && AvatarConfiguration.GetComponent(product.Category.Name, product.Name)?.Suits(sex) != false);

    /// <param name="coins">The average shop price of the prize.</param>
    public static RedBonusCards Deal(IEnumerable<Product> offer, int coins, Func<int, int> draw)
    {
        // Among products of the same price the choice is random.
        var products = offer.Select(product => (Product: product, Order: draw(int.MaxValue)))
            .OrderBy(entry => entry.Product.SaleCost).ThenBy(entry => entry.Order).Select(entry => entry.Product).ToList();
        int cheaper = products.FindLastIndex(product => product.SaleCost <= coins) + 1;
        int first = Math.Clamp(cheaper - Count / 2, 0, Math.Max(0, products.Count - Count));
        var cards = products.GetRange(first, Math.Min(Count, products.Count - first));
        var prize = Draw(cards, cheaper - first, coins, draw);
        cards.Remove(prize);
        return new(prize, cards);
    }

    /// <summary>Draws a cheaper or a dearer card, with the chances that give the requested average.</summary>
    static Product Draw(List<Product> cards, int cheaper, int coins, Func<int, int> draw)
    {
        if (cheaper == 0) return cards[0];
        var low = cards[draw(cheaper)];
        if (cheaper == cards.Count) return low;
        var high = cards[cheaper + draw(cards.Count - cheaper)];
        return draw(high.SaleCost - low.SaleCost) < coins - low.SaleCost ? high : low;
    }
}
