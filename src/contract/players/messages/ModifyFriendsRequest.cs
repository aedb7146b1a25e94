using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.ADD_FRIEND_REQUEST"/> and
/// <see cref="ExtensionRequestTypes.REMOVE_FRIEND_REQUEST"/>.
/// </summary>
public sealed class ModifyFriendsRequest
{
    [SfsConvert("f")] public List<string> FriendIds { get; set; } = [];
}
