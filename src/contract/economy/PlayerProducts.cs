using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// What one player owns of the catalogue, and what he has in use. The shop shows by it, the server decides by it.
/// </summary>
public sealed class PlayerProducts(ProductCatalogue catalogue)
{
    readonly Dictionary<Product, int> stocks = [];
    readonly HashSet<Product> active = [];
    readonly HashSet<Product> news = [];

    public ProductCatalogue Catalogue => catalogue;

    /// <summary>In the order of the catalogue.</summary>
    public IEnumerable<Product> Active => catalogue.Categories.SelectMany(category => category.Products).Where(active.Contains);

    /// <summary>How many copies he owns.</summary>
    public int Stock(Product product) => stocks.GetValueOrDefault(product);

    public bool IsBuyed(Product product) => Stock(product) > 0;

    public void SetStock(Product product, int stock) => stocks[product] = stock;

    /// <summary>Whether it is a card that he hasn't looked at since he got it.</summary>
    public bool IsNew(Product product) => news.Contains(product);

    public void SetNew(Product product, bool isNew)
    {
        if (isNew) news.Add(product);
        else news.Remove(product);
    }

    public bool IsActived(Product product) => active.Contains(product);

    public void Activate(Product product) => active.Add(product);

    public void Deactivate(Product product) => active.Remove(product);

    /// <summary>Puts the product in use in place of all others of its category.</summary>
    public void ActivateOnly(Product product)
    {
        active.ExceptWith(product.Category.Products);
        active.Add(product);
    }

    /// <summary>The product of a category in which only one is in use; the default as long as he has chosen none.</summary>
    public Product GetActive(ProductCategory category) =>
        category.Products.FirstOrDefault(IsActived) ?? category.Default ?? category.Products[0];

    public bool IsProductActivable(Product product, VipStatusDto status) =>
        IsBuyed(product) || status.IsPremium() || product.IsFree && (!product.IsVipProduct || status.IsEnable());

    /// <summary>What he pays: nothing for what he owns already, unless he gets another copy.</summary>
    public int CostOf(Product product) => IsBuyed(product) && !product.IsStockable ? 0 : product.SaleCost;

    /// <summary>Takes what the server has told of his products; one that this version doesn't know is left out.</summary>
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
