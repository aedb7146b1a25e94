namespace Zorvanta.Engine.Contexts;

/// <summary>A task that a signal or a message starts. Each run creates a new command.</summary>
public abstract class Command
{
    /// <summary>The data passed to the command, such as the body of the message.</summary>
    public object? Data { get; internal set; }

    public abstract void Execute();
}
