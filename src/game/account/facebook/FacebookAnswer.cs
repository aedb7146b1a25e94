namespace Zorvanta.Game.Account;

/// <summary>How a log-in or a dialog of Facebook ended.</summary>
/// <param name="IsCancelled">The player gave up.</param>
/// <param name="Error">What went wrong; empty when nothing did.</param>
public record FacebookAnswer(bool IsCancelled = false, string Error = "")
{
    public bool IsSuccess => !IsCancelled && Error.Length == 0;
}

/// <param name="RequestId">The number that Facebook gave the invitation.</param>
/// <param name="Recipients">The ids of those who were invited.</param>
public sealed record FacebookRequestAnswer(
    bool IsCancelled, string Error, string RequestId, IReadOnlyList<string> Recipients) : FacebookAnswer(IsCancelled, Error);
