namespace Zorvanta.Contract.Economy;

/// <summary>Products of one kind, in the order of the shop.</summary>
public sealed class ProductCategory
{
    readonly Dictionary<string, Product> byName;
    Product[] products;

    public ProductCategory(string family, string name, IEnumerable<Product> products)
    {
        (Family, Name, this.products) = (family, name, [.. products]);
        byName = this.products.ToDictionary(product => product.Name);
        foreach (var product in this.products) product.Category = this;
    }

    public string Family { get; }
    public string Name { get; }
    public IReadOnlyList<Product> Products => products;

    /// <summary>The product that all players may use from the start: the first free one that isn't reserved for VIPs.</summary>
    public Product? Default => products.FirstOrDefault(product => product is { IsFree: true, IsVipProduct: false });

    public Product? FindProduct(string name) => byName.GetValueOrDefault(name);

    /// <summary>Puts the named products first, in the order of the names. The others keep their order.</summary>
    public void SortProducts(IReadOnlyList<string> names)
    {
        var places = names.Distinct().Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        products = [.. products.OrderBy(product => places.GetValueOrDefault(product.Name, int.MaxValue))];
    }
}
