namespace Zorvanta.Contract.Chat;

/// <summary>
/// Limits how fast a player may write: some messages at once, then one every few seconds. The game warns the player at a lower
/// limit than the one at which the server drops messages: after a log-in, it may also send up to 17 again that were lost with the
/// last connection.
/// </summary>
public sealed class ChatPace(TimeProvider time, int linesAtOnce)
{
    public const int GameLines = 8, ServerLines = 24;

    const double SecondsPerLine = 1.5;

    double said;
    long lastLine = time.GetTimestamp();

    /// <summary>Returns whether another message is allowed, and counts it if so.</summary>
    public bool TryTake()
    {
        said = Math.Max(0, said - time.GetElapsedTime(lastLine).TotalSeconds / SecondsPerLine);
        lastLine = time.GetTimestamp();
        if (said > linesAtOnce - 1) return false;
        said++;
        return true;
    }
}
