using Zorvanta.Protocol;

namespace Zorvanta.Contract.Account;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.SELECT_SEX_REQUEST"/> and
/// <see cref="ExtensionRequestTypes.DEFINE_USER_GENDER"/>.
/// </summary>
public sealed class SelectSexRequest
{
    [SfsConvert("A")] public string Sex { get; set; } = "";

    /// <summary>
    /// The number of the new avatar that the player was shown, for <see cref="Avatars.AvatarFactory.CreateFace"/>. With 0 the
    /// server picks one.
    /// </summary>
    [SfsConvert("B")] public int Face { get; set; }
}
