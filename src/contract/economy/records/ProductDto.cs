namespace Zorvanta.Contract.Economy;

/// <summary>A product that a player owns.</summary>
public sealed class ProductDto
{
    public string name { get; set; } = "";

    /// <summary>The number of copies, for products that can be owned more than once.</summary>
    public int stock { get; set; }

    /// <summary>Whether this is a picture card that the player hasn't looked at yet.</summary>
    public bool isNew { get; set; }
}
