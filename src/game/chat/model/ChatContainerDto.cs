using Zorvanta.Contract.Chat;

namespace Zorvanta.Game.Chat;

/// <summary>The private conversations as the device keeps them.</summary>
public sealed class ChatContainerDto
{
    /// <summary>Whose they are; a record without it knows only his name.</summary>
    public string sessionUserId { get; set; } = "";

    public string sessionUsername { get; set; } = "";

    public List<PrivateChatDto> privateChats { get; set; } = [];

    /// <summary>What the game itself had to say, and how much of it the player hasn't read.</summary>
    public List<string> notices { get; set; } = [];

    public int unreadNotices { get; set; }

    /// <summary>Of whom each notice tells, by his id or nothing; an older record has none.</summary>
    public List<string> noticePlayerIds { get; set; } = [];

    /// <summary>Of the notices.</summary>
    public string language { get; set; } = "";

    public sealed class PrivateChatDto
    {
        /// <summary>With whom; empty when only his name is known.</summary>
        public string talkerId { get; set; } = "";

        /// <summary>Who has begun it stands first.</summary>
        public List<string> playerNames { get; set; } = [];

        /// <summary>How many of the last lines the player hasn't read.</summary>
        public int unread { get; set; }

        public List<ChatMessageDto> messages { get; set; } = [];
    }
}
