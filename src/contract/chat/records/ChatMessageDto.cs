namespace Zorvanta.Contract.Chat;

/// <summary>A line as it is kept: at the server until its reader comes, and at his device.</summary>
public sealed class ChatMessageDto
{
    /// <summary>One of the values of <see cref="ChatTypes"/>.</summary>
    public string type { get; set; } = ChatTypes.PRIVATE;

    /// <summary>As it was typed, or a phrase's name.</summary>
    public string message { get; set; } = "";

    public string senderName { get; set; } = "";
    public string senderId { get; set; } = "";
    public List<string> receiverNames { get; set; } = [];
}
