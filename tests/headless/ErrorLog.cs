/*
 * Collects log lines in memory and filters them by level when asked: Errors begins at Error and
 * includes Critical, while Warnings holds that level alone.
 */
using Microsoft.Extensions.Logging;

namespace Zorvanta.Headless;

/// <summary>Keeps what was logged, so that a test can ask for it.</summary>
public sealed class ErrorLog : ILogger
{
    readonly List<(LogLevel Level, string Text)> lines = [];

    public IEnumerable<string> Errors => lines.Where(line => line.Level >= LogLevel.Error).Select(line => line.Text);
    public IEnumerable<string> Warnings => lines.Where(line => line.Level == LogLevel.Warning).Select(line => line.Text);

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => true;

    /// <summary>
    /// The exception's full text follows the message, so a failing test can show where it was
    /// thrown.
    /// </summary>
    public void Log<TState>(
        LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
        lines.Add((logLevel, exception == null ? formatter(state, null) : $"{formatter(state, exception)}\n{exception}"));
}
