using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>Stores which products the players own, and which they use.</summary>
public sealed class ProductStore
{
    internal const string Tables =
        """
        CREATE TABLE products (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, product TEXT NOT NULL,
            stock INTEGER NOT NULL DEFAULT 0, is_active INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, product)) WITHOUT ROWID
        """;

    /// <summary>Products whose price has been changed.</summary>
    internal const string Sales = "CREATE TABLE sales (product TEXT PRIMARY KEY, price INTEGER NOT NULL) WITHOUT ROWID";

    readonly Database database;

    public ProductStore(Database database)
    {
        this.database = database;
        var sales = database.Query("SELECT product, price FROM sales", row => (row.GetString(0), row.GetInt32(1)));
        foreach (var (id, price) in sales) Catalogue.Find(id)?.UpdateSaleCost(price);
    }

    public ProductCatalogue Catalogue { get; } = new();

    /// <summary>Sets the price of a product. It can't be higher than the original one.</summary>
    public void SetPrice(Product product, int price)
    {
        database.Execute("INSERT OR REPLACE INTO sales (product, price) VALUES (?1, ?2)", product.CheckoutId, price);
        product.UpdateSaleCost(price);
    }

    public PlayerProducts Load(long account)
    {
        var products = new PlayerProducts(Catalogue);
        foreach (var (id, stock, isActive, isNew) in database.Query(
            "SELECT product, stock, is_active, is_new FROM products WHERE account = ?1",
            row => (row.GetString(0), row.GetInt32(1), row.GetBoolean(2), row.GetBoolean(3)), account))
        {
            if (Catalogue.Find(id) is not { } product) continue;
            products.SetStock(product, stock);
            products.SetNew(product, isNew);
            if (isActive) products.Activate(product);
        }
        return products;
    }

    /// <summary>
    /// Gives a player the product, or another copy of a card. The first copy of a card is new until the player has looked at it.
    /// </summary>
    public void Add(long account, Product product) => database.Execute(
        """
        INSERT INTO products (account, product, stock, is_new) VALUES (?1, ?2, 1, ?3)
        ON CONFLICT DO UPDATE SET
            stock = CASE WHEN ?3 THEN stock + 1 ELSE 1 END, is_new = is_new OR (?3 AND stock = 0)
        """, account, product.CheckoutId, product.IsStockable);

    /// <summary>Replaces the products that a player uses. Those that they may not use are left out.</summary>
    public void SetActive(long account, IEnumerable<Product> products, VipStatusDto status) => database.InTransaction(() =>
    {
        var owned = Load(account);
        database.Execute("UPDATE products SET is_active = 0 WHERE account = ?1", account);
        foreach (var product in products.Where(product => owned.IsProductActivable(product, status)))
        {
            database.Execute(
                "INSERT INTO products (account, product, is_active) VALUES (?1, ?2, 1) ON CONFLICT DO UPDATE SET is_active = 1",
                account, product.CheckoutId);
        }
    });
}
