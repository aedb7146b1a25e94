namespace Zorvanta.Contract.Avatars;

/// <param name="ColorType">The palette of its colours; null for the body.</param>
public sealed record AvatarCategory(string Type, bool IsMandatory, AvatarOffset Offset, string? ColorType,
    AvatarTint Tint = AvatarTint.Own)
{
    /// <summary>In the order of the catalogue.</summary>
    public required IReadOnlyList<AvatarProduct> Products { get; init; }
}
