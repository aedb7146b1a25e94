namespace Zorvanta.Contract.Economy;

/// <summary>
/// Something that can be bought with coins or used by VIPs. Which products a player owns is in <see cref="PlayerProducts"/>.
/// </summary>
/// <param name="name">Unique within its category.</param>
/// <param name="cost">In coins; 0 is free.</param>
public class Product(string name, int cost, bool isVip = false)
{
    public string Name => name;
    public int Cost { get; } = cost;

    /// <summary>What it costs today: never more than <see cref="Cost"/>.</summary>
    public int SaleCost { get; private set; } = cost;

    public bool IsFree => Cost == 0;

    /// <summary>Only VIPs may use it.</summary>
    public bool IsVipProduct { get; private set; } = isVip;

    /// <summary>Whether a player can own several copies, and buy each of them.</summary>
    public virtual bool IsStockable => false;

    /// <summary>The product's id in messages: family, category and name.</summary>
    public string CheckoutId => $"{Category.Family}|{Category.Name}|{name}";

    public ProductCategory Category { get; internal set; } = null!;

    /// <summary>Changes today's price. Values of 0 or less are ignored.</summary>
    public void UpdateSaleCost(int saleCost)
    {
        if (saleCost > 0) SaleCost = Math.Min(saleCost, Cost);
    }

    public virtual void UpdateIsVip(bool isVipProduct) => IsVipProduct = isVipProduct;
}
