namespace Zorvanta.Contract.Slots;

/// <summary>A product of the catalogue on one of the mini machine's cards.</summary>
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
