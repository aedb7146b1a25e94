namespace Zorvanta.Contract.Avatars;

/// <summary>What an avatar wears in one category, or nothing if there is no id.</summary>
public sealed class AvatarComponentDto
{
    public string type { get; set; } = "";
    public string? id { get; set; }
    public ColorDto? color { get; set; }
    public OffsetDto? offset { get; set; }
}
