namespace Zorvanta.Contract.Economy;

/// <summary>A product with today's price.</summary>
public sealed class StoreProductDto
{
    public string name { get; set; } = "";
    public int saleAmount { get; set; }
    public bool isVip { get; set; }
}
