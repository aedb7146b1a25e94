using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>
/// The body of <see cref="ExtensionRequestTypes.FRIEND_NOTICE"/>: a player has added the receiver to their friends.
/// </summary>
public sealed class FriendNotice
{
    [SfsConvert("A")] public string Username { get; set; } = "";

    [SfsConvert("B")] public string UserId { get; set; } = "";
}
