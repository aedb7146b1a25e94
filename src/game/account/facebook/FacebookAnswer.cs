namespace Zorvanta.Game.Account;

/// <summary>How a log-in or a dialog of Facebook ended.</summary>
/// <param name="IsCancelled">Whether the player has cancelled it.</param>
/// <param name="Error">What went wrong, or an empty string.</param>
public record FacebookAnswer(bool IsCancelled = false, string Error = "")
{
    public bool IsSuccess => !IsCancelled && Error.Length == 0;
}

/// <param name="RequestId">Facebook's id of the invitation.</param>
/// <param name="Recipients">The ids of the invited friends.</param>
public sealed record FacebookRequestAnswer(
    bool IsCancelled, string Error, string RequestId, IReadOnlyList<string> Recipients) : FacebookAnswer(IsCancelled, Error);
