namespace Zorvanta.Contract.Chat;

/// <summary>A stored chat message: on the server until the receiver logs in, and in the receiver's game.</summary>
public sealed class ChatMessageDto
{
    /// <summary>Unique for each received private message. Empty for others and for older ones.</summary>
    public string id { get; set; } = "";

    /// <summary>One of the values of <see cref="ChatTypes"/>.</summary>
    public string type { get; set; } = ChatTypes.PRIVATE;

    /// <summary>The typed text, or the name of a phrase.</summary>
    public string message { get; set; } = "";

    public string senderName { get; set; } = "";
    public string senderId { get; set; } = "";
    public List<string> receiverNames { get; set; } = [];
}
