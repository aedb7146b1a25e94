namespace Zorvanta.Contract.Avatars;

/// <summary>Something for sale that an avatar can wear.</summary>
/// <param name="Cost">In coins.</param>
/// <param name="IsVipProduct">Only a VIP may wear it, whatever it costs.</param>
/// <param name="ManPosition">The place in the list that a man chooses from.</param>
/// <param name="WomanPosition">The place in everybody else's list.</param>
public sealed record AvatarProduct(
    string Type, string Id, int Cost, bool IsVipProduct, bool IsManAvailable, bool IsWomanAvailable, int ManPosition,
        int WomanPosition)
{
    /// <summary>Categories that can't be seen while this is worn.</summary>
    public IReadOnlyList<string> IncompatibleCategories { get; init; } = [];

    public int GetPosition(Sex sex) => sex == Sex.Man ? ManPosition : WomanPosition;
}
