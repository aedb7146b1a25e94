using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// The products that a player owns, and those in use. The game shows the shop with it, the server checks requests with it.
/// </summary>
public sealed class PlayerProducts(ProductCatalogue catalogue)
{
    readonly Dictionary<Product, int> stocks = [];
    readonly HashSet<Product> active = [];
    readonly HashSet<Product> news = [];

    public ProductCatalogue Catalogue => catalogue;

    /// <summary>In the order of the catalogue.</summary>
    public IEnumerable<Product> Active => catalogue.Categories.SelectMany(category => category.Products).Where(active.Contains);

    /// <summary>How many copies the player owns.</summary>
    public int Stock(Product product) => stocks.GetValueOrDefault(product);

    public bool IsBuyed(Product product) => Stock(product) > 0;

    public void SetStock(Product product, int stock) => stocks[product] = stock;

    /// <summary>Whether this is a picture card that the player hasn't looked at yet.</summary>
    public bool IsNew(Product product) => news.Contains(product);

    public void SetNew(Product product, bool isNew)
    {
        if (isNew) news.Add(product);
        else news.Remove(product);
    }

    public bool IsActived(Product product) => active.Contains(product);

    public void Activate(Product product) => active.Add(product);

    public void Deactivate(Product product) => active.Remove(product);

    /// <summary>Uses this product instead of all others in its category.</summary>
    public void ActivateOnly(Product product)
    {
        active.ExceptWith(product.Category.Products);
        active.Add(product);
    }

    /// <summary>The product in use, for a category with only one. The default if the player has chosen none.</summary>
    public Product GetActive(ProductCategory category) =>
        category.Products.FirstOrDefault(IsActived) ?? category.Default ?? category.Products[0];

    public bool IsProductActivable(Product product, VipStatusDto status) =>
        IsBuyed(product) || status.IsPremium() || product.IsFree && (!product.IsVipProduct || status.IsEnable());

    /// <summary>The price for this player: 0 for a product that they own, unless it can be owned more than once.</summary>
    public int CostOf(Product product) => IsBuyed(product) && !product.IsStockable ? 0 : product.SaleCost;

    /// <summary>Takes over the player's products from the server, except those that this version doesn't know.</summary>
    public void Take(IEnumerable<FamilyDto<ProductDto>> families)
    {
        foreach (var (category, records) in catalogue.Match(families))
        {
            foreach (var record in records)
            {
                if (category.FindProduct(record.name) is not { } product) continue;
                stocks[product] = product.IsStockable ? record.stock : 1;
                SetNew(product, record.isNew);
            }
        }
    }

    public List<FamilyDto<ProductDto>> ToRecords() => catalogue.ToRecords(
        IsBuyed,
        product => new ProductDto { name = product.Name, stock = Stock(product), isNew = IsNew(product) });
}
