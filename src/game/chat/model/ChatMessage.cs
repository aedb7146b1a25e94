using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>A message of a player, or a notice of the game.</summary>
/// <param name="RawMessage">The text as it is sent: as typed, or the name of a phrase.</param>
/// <param name="SenderName">The sender's name when the message was sent.</param>
/// <param name="IsMine">Whether the player at this computer sent it.</param>
public sealed record ChatMessage(string Type, string RawMessage, string SenderName, bool IsMine = false)
{
    /// <param name="playerId">The id of the player that the notice is about, if any.</param>
    public static ChatMessage CreateNotice(string text, string playerId = "") =>
        new(ChatTypes.NOTIFICATION, text, SystemPlayer.NAME) { PlayerId = playerId };

    /// <summary>The id of a received private message, or an empty string.</summary>
    public string Id { get; init; } = "";

    /// <summary>The sender's seat, if the message was sent in a match.</summary>
    public GamePlayer? Seat { get; init; }

    /// <summary>The id of the player that a notice is about, or an empty string.</summary>
    public string PlayerId { get; init; } = "";

    /// <summary>Whether the server refused to deliver it.</summary>
    public bool IsRefused { get; init; }

    /// <summary>The text to show. Phrases appear in the reader's language.</summary>
    public string Message =>
        Type == ChatTypes.MATCH && Trans.GetPhrase(RawMessage) is { Length: > 0 } phrase ? phrase : RawMessage;
}
