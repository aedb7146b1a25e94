using Microsoft.Extensions.Logging;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>Keeps what the game logs, so that a test can say what it expects.</summary>
sealed class TestLog : ILogger
{
    public List<string> Errors { get; } = [];
    public List<string> Warnings { get; } = [];

    public static implicit operator Log(TestLog log) => new(log);

    IDisposable? ILogger.BeginScope<TState>(TState state) => null;

    bool ILogger.IsEnabled(LogLevel level) => true;

    void ILogger.Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format) =>
        (level >= LogLevel.Error ? Errors : Warnings).Add(format(state, error));
}
