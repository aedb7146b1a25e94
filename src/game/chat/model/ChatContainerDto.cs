using Zorvanta.Contract.Chat;

namespace Zorvanta.Game.Chat;

/// <summary>The conversations and notices as stored on this computer.</summary>
public sealed class ChatContainerDto
{
    /// <summary>The id of the player who owns the record. Empty in older records, which only have the name.</summary>
    public string sessionUserId { get; set; } = "";

    public string sessionUsername { get; set; } = "";

    public List<PrivateChatDto> privateChats { get; set; } = [];

    /// <summary>The messages of the game itself. The last <see cref="unreadNotices"/> of them are unread.</summary>
    public List<string> notices { get; set; } = [];

    public int unreadNotices { get; set; }

    /// <summary>For each notice the id of the player it is about, or an empty string. Missing in older records.</summary>
    public List<string> noticePlayerIds { get; set; } = [];

    /// <summary>The language of the notices.</summary>
    public string language { get; set; } = "";

    public sealed class PrivateChatDto
    {
        /// <summary>The id of the other player. Empty if only their name is known.</summary>
        public string talkerId { get; set; } = "";

        /// <summary>Both players. The one who started the conversation comes first.</summary>
        public List<string> playerNames { get; set; } = [];

        /// <summary>How many of the last messages the player hasn't read.</summary>
        public int unread { get; set; }

        public List<ChatMessageDto> messages { get; set; } = [];
    }
}
