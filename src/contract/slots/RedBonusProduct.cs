namespace Zorvanta.Contract.Slots;

/// <summary>A product on one of the cards of the red bonus.</summary>
public sealed class RedBonusProduct
{
    public int price { get; set; }
    public string name { get; set; } = "";
    public string category { get; set; } = "";
    public string family { get; set; } = "";
    public int stock { get; set; }
    public bool vip { get; set; }

    public string CheckoutId() => $"{family}|{category}|{name}";
}
