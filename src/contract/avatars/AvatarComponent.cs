namespace Zorvanta.Contract.Avatars;

/// <summary>What an avatar wears in one category.</summary>
/// <param name="Color">Null for the category's default colour.</param>
/// <param name="OffsetX">How many steps a pair, such as the eyes, is moved apart.</param>
/// <param name="OffsetY">How many steps it is moved upwards.</param>
public sealed record AvatarComponent(string Type, string? Id, AvatarColor? Color = null, int OffsetX = 0, int OffsetY = 0)
{
    /// <summary>Whether anything is worn at all.</summary>
    public bool IsActived => !string.IsNullOrEmpty(Id);
}
