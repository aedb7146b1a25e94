namespace Zorvanta.Contract.Economy;

/// <summary>A product that a player owns.</summary>
public sealed class ProductDto
{
    public string name { get; set; } = "";

    /// <summary>Copies, of what can be owned more than once.</summary>
    public int stock { get; set; }

    /// <summary>A card that the player hasn't looked at since he got it.</summary>
    public bool isNew { get; set; }
}
