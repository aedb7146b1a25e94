using Zorvanta.Contract.Chat;

namespace Zorvanta.Game.Chat;

/// <summary>The private conversations as the device keeps them.</summary>
public sealed class ChatContainerDto
{
    /// <summary>Whose they are.</summary>
    public string sessionUsername { get; set; } = "";

    public List<PrivateChatDto> privateChats { get; set; } = [];

    public sealed class PrivateChatDto
    {
        /// <summary>Who has begun it stands first.</summary>
        public List<string> playerNames { get; set; } = [];

        public List<ChatMessageDto> messages { get; set; } = [];
    }
}
