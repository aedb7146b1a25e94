using Zorvanta.Contract.Chat;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>What somebody has said.</summary>
/// <param name="RawMessage">As it travels: what was typed, or a phrase's name.</param>
/// <param name="SenderName">The sender's name at that time.</param>
/// <param name="IsMine">The player at this device has said it.</param>
public sealed record ChatMessage(string Type, string RawMessage, string SenderName, bool IsMine = false)
{
    /// <param name="playerId">The player of whom it tells, if there is one.</param>
    public static ChatMessage CreateNotice(string text, string playerId = "") =>
        new(ChatTypes.NOTIFICATION, text, SystemPlayer.NAME) { PlayerId = playerId };

    /// <summary>The seat from which it was said over the table.</summary>
    public GamePlayer? Seat { get; init; }

    /// <summary>The id of the player of whom a notice tells; empty when there is none.</summary>
    public string PlayerId { get; init; } = "";

    /// <summary>It has reached nobody.</summary>
    public bool IsRefused { get; init; }

    /// <summary>As it is read: everybody reads phrases in his own language.</summary>
    public string Message =>
        Type == ChatTypes.MATCH && Trans.GetPhrase(RawMessage) is { Length: > 0 } phrase ? phrase : RawMessage;
}
