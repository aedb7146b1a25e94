namespace Zorvanta.Contract.Economy;

/// <summary>
/// Something that coins buy, or that VIPs may use. What somebody has of it stands in his <see cref="PlayerProducts"/>.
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

    /// <summary>Can be owned in copies, and bought again for each of them.</summary>
    public virtual bool IsStockable => false;

    /// <summary>How both ends name it: family, category and name.</summary>
    public string CheckoutId => $"{Category.Family}|{Category.Name}|{name}";

    public ProductCategory Category { get; internal set; } = null!;

    /// <summary>Changes the price, unless the new one is none.</summary>
    public void UpdateSaleCost(int saleCost)
    {
        if (saleCost > 0) SaleCost = Math.Min(saleCost, Cost);
    }

    public virtual void UpdateIsVip(bool isVipProduct) => IsVipProduct = isVipProduct;
}
