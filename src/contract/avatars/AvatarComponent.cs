namespace Zorvanta.Contract.Avatars;

/// <summary>What an avatar wears in one category.</summary>
/// <param name="Color">A colour of its own, or none.</param>
/// <param name="OffsetX">Steps outwards for what comes in pairs.</param>
/// <param name="OffsetY">Steps upwards.</param>
public sealed record AvatarComponent(string Type, string? Id, AvatarColor? Color = null, int OffsetX = 0, int OffsetY = 0)
{
    /// <summary>Whether anything is worn at all.</summary>
    public bool IsActived => !string.IsNullOrEmpty(Id);
}
