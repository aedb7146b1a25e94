namespace Zorvanta.Contract.Avatars;

/// <summary>Something that an avatar can wear, as the shop sells it.</summary>
/// <param name="Cost">In coins.</param>
/// <param name="IsVipProduct">Only VIPs may wear it, whatever it costs.</param>
/// <param name="WomanPosition">The position in the women's list; 0 for the same order as in the men's.</param>
public sealed record AvatarProduct(
    string Type, string Id, int Cost, bool IsVipProduct, bool IsManAvailable, bool IsWomanAvailable, int WomanPosition)
{
    /// <summary>Categories that are hidden while this is worn.</summary>
    public IReadOnlyList<string> IncompatibleCategories { get; init; } = [];

    public bool Suits(Sex sex) => sex switch
    {
        Sex.Man => IsManAvailable,
        Sex.Woman => IsWomanAvailable && Type is not (AvatarTypes.BEARD or AvatarTypes.MOUSTACHE),
        _ => true,
    };
}
