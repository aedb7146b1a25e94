using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Chat;

namespace Zorvanta.Server;

/// <summary>
/// Logs equal messages only once, and after a while how often they came. So a thousand faulty clients cause only two lines.
/// </summary>
sealed class CalmLog(ILogger log, TimeProvider time) : ILogger
{
    static readonly TimeSpan While = TimeSpan.FromSeconds(10);

    readonly Lock access = new();
    readonly Dictionary<string, Repeated> said = [];
    long started = time.GetTimestamp();

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => log.BeginScope(state);

    public bool IsEnabled(LogLevel logLevel) => log.IsEnabled(logLevel);

    public void Log<TState>(
        LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        if (!IsEnabled(logLevel)) return;
        // The last value is the message before names and numbers are filled in.
        string sentence = state is IReadOnlyList<KeyValuePair<string, object?>> { Count: > 0 } values
            ? $"{values[^1].Value}" : "";
        string same = sentence + exception?.StackTrace;
        string text = Write(formatter(state, exception), exception);
        lock (access)
        {
            if (said.TryGetValue(same, out var before))
            {
                said[same] = before with { Count = before.Count + 1, Last = text };
                return;
            }
            said.Add(same, new(logLevel, 0, ""));
        }
        log.Log(logLevel, eventId, text, null, static (text, _) => text);
    }

    /// <summary>
    /// Removes control characters. The text may contain data from clients, which must not control the operator's terminal.
    /// </summary>
    static string Write(string text, Exception? exception) => string.Concat(
        $"{ChatLine.Clean(text)}{(exception == null ? "" : $"{Environment.NewLine}{exception}")}"
            .Where(letter => !char.IsControl(letter) || letter is '\n' or '\r'));

    public void Advance()
    {
        if (time.GetElapsedTime(started) < While) return;
        Repeated[] repeated;
        lock (access)
        {
            repeated = [.. said.Values.Where(line => line.Count > 0)];
            said.Clear();
            started = time.GetTimestamp();
        }
        foreach (var (level, count, last) in repeated) log.Log(level, "{Count} more like this: {Last}", count, last);
    }

    sealed record Repeated(LogLevel Level, int Count, string Last);
}
