using System.Security.Cryptography;
using System.Text;
using Zorvanta.Contract.Avatars;

namespace Zorvanta.Contract.Economy;

/// <summary>
/// All products. The game and each server have a catalogue of their own, since prices and order may change while they run.
/// </summary>
public sealed class ProductCatalogue
{
    public const string GAME_FAMILY = "game_family", AVATAR_FAMILY = "avatar_family", COLLECTIBLE_FAMILY = "collectible";

    readonly List<ProductCategory> categories = [];

    public ProductCatalogue()
    {
        Tables = Add(GAME_FAMILY, "design", DesignCatalogue.CreateTables());
        Cues = Add(GAME_FAMILY, "secondary_design", DesignCatalogue.CreateCues());
        Phrases = Add(GAME_FAMILY, "phrase", PhraseSet.CreateAll());
        foreach (var category in AvatarConfiguration.Categories)
        {
            Add(AVATAR_FAMILY, category.Type,
                category.Products.Select(product => new Product(product.Id, product.Cost, product.IsVipProduct)));
        }
        foreach (var topic in Collectible.CreateAll().GroupBy(card => card.Topic)) Add(COLLECTIBLE_FAMILY, topic.Key, topic);
    }

    public ProductCategory Tables { get; }
    public ProductCategory Cues { get; }
    public ProductCategory Phrases { get; }

    /// <summary>Sorted by family.</summary>
    public IReadOnlyList<ProductCategory> Categories => categories;

    public ProductCategory? FindCategory(string family, string category) =>
        categories.Find(other => other.Family == family && other.Name == category);

    /// <summary>Finds a product by <see cref="Product.CheckoutId"/>. Returns null for any other text.</summary>
    public Product? Find(string checkoutId) =>
        checkoutId.Split('|') is [var family, var category, var name] ? FindCategory(family, category)?.FindProduct(name) : null;

    /// <summary>Takes over prices, VIP products and their order from the server.</summary>
    public void Take(IEnumerable<FamilyDto<StoreProductDto>> store)
    {
        foreach (var (category, records) in Match(store))
        {
            foreach (var record in records)
            {
                var product = category.FindProduct(record.name);
                product?.UpdateSaleCost(record.saleAmount);
                product?.UpdateIsVip(record.isVip);
            }
            category.SortProducts([.. records.Select(record => record.name)]);
        }
    }

    /// <summary>
    /// Identifies the prices, the VIP products and the order. It is equal if the game and the server have the same.
    /// </summary>
    public string Fingerprint => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join(
        '\n', categories.SelectMany(category => category.Products).Select(
            product => $"{product.CheckoutId} {product.SaleCost} {product.IsVipProduct}")))));

    /// <param name="only">Limits the result to one category.</param>
    public List<FamilyDto<StoreProductDto>> ToRecords(ProductCategory? only = null) => ToRecords(
        product => only == null || product.Category == only,
        product => new StoreProductDto { name = product.Name, saleAmount = product.SaleCost, isVip = product.IsVipProduct });

    internal IEnumerable<(ProductCategory, List<TProduct>)> Match<TProduct>(IEnumerable<FamilyDto<TProduct>> families) =>
        from family in families
        from record in family.categories
        let category = FindCategory(family.name, record.name)
        where category != null
        select (category, record.products);

    internal List<FamilyDto<TProduct>> ToRecords<TProduct>(Func<Product, bool> isMeant, Func<Product, TProduct> toRecord) =>
    [
        .. from category in categories
           let products = category.Products.Where(isMeant).Select(toRecord).ToList()
           where products.Count > 0
           group new CategoryDto<TProduct> { name = category.Name, products = products } by category.Family into family
           select new FamilyDto<TProduct> { name = family.Key, categories = [.. family] },
    ];

    ProductCategory Add(string family, string category, IEnumerable<Product> products)
    {
        var added = new ProductCategory(family, category, products);
        categories.Add(added);
        return added;
    }
}
