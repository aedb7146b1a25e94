using Zorvanta.Protocol;

namespace Zorvanta.Contract.Avatars;

/// <summary>The body of <see cref="ExtensionRequestTypes.AVATAR_SAVE_REQUEST"/>.</summary>
public sealed class AvatarSaveRequest
{
    [SfsConvert("a")] public string SerializedAvatar { get; set; } = "";
}
