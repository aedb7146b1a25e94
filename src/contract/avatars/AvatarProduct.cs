namespace Zorvanta.Contract.Avatars;

/// <summary>Something for sale that an avatar can wear.</summary>
/// <param name="Cost">In coins.</param>
/// <param name="IsVipProduct">Only a VIP may wear it, whatever it costs.</param>
/// <param name="WomanPosition">The place in a woman's list; 0 where that is in the order of the shop, like a man's.</param>
public sealed record AvatarProduct(
    string Type, string Id, int Cost, bool IsVipProduct, bool IsManAvailable, bool IsWomanAvailable, int WomanPosition)
{
    /// <summary>Categories that can't be seen while this is worn.</summary>
    public IReadOnlyList<string> IncompatibleCategories { get; init; } = [];

    public bool Suits(Sex sex) => sex switch
    {
        Sex.Man => IsManAvailable,
        Sex.Woman => IsWomanAvailable && Type is not (AvatarTypes.BEARD or AvatarTypes.MOUSTACHE),
        _ => true,
    };
}
