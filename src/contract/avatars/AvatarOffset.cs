namespace Zorvanta.Contract.Avatars;

/// <summary>How the components of a category may be moved.</summary>
public enum AvatarOffset
{
    None,
    Vertical,
    Total,
}
