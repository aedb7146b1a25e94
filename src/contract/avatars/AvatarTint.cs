namespace Zorvanta.Contract.Avatars;

/// <summary>Where a component's colour comes from.</summary>
public enum AvatarTint
{
    Own,
    Skin,
    Hair,
}
