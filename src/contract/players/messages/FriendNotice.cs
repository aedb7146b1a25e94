using Zorvanta.Protocol;

namespace Zorvanta.Contract.Players;

/// <summary>The body of <see cref="ExtensionRequestTypes.FRIEND_NOTICE"/>.</summary>
public sealed class FriendNotice
{
    /// <summary>Who has the reader among his friends now.</summary>
    [SfsConvert("A")] public string Username { get; set; } = "";

    [SfsConvert("B")] public string UserId { get; set; } = "";
}
