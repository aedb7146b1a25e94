namespace Zorvanta.Contract.Economy;

/// <summary>A product as the shop sells it today.</summary>
public sealed class StoreProductDto
{
    public string name { get; set; } = "";
    public int saleAmount { get; set; }
    public bool isVip { get; set; }
}
