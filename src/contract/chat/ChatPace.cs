namespace Zorvanta.Contract.Chat;

/// <summary>
/// How fast one player may write: some lines at once, then one every few seconds. The game tells him before the server, which
/// is a little more patient, drops his lines.
/// </summary>
public sealed class ChatPace(TimeProvider time, int linesAtOnce)
{
    public const int GameLines = 8, ServerLines = 12;

    const double SecondsPerLine = 1.5;

    double said;
    long lastLine = time.GetTimestamp();

    /// <summary>Whether one more line is not too many; then it counts.</summary>
    public bool TryTake()
    {
        said = Math.Max(0, said - time.GetElapsedTime(lastLine).TotalSeconds / SecondsPerLine);
        lastLine = time.GetTimestamp();
        if (said > linesAtOnce - 1) return false;
        said++;
        return true;
    }
}
