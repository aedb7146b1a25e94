using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

/// <summary>A player's avatar as the server stores it. <see cref="AvatarProxy"/> reads and changes it.</summary>
public sealed class AvatarDto
{
    public ColorDto? colorSkin { get; set; }
    public ColorDto? colorHair { get; set; }
    public SexDto? sex { get; set; }

    /// <summary>One for each category in which the player has ever chosen something.</summary>
    public List<AvatarComponentDto>? components { get; set; } = [];
}
