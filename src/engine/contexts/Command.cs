namespace Zorvanta.Engine.Contexts;

/// <summary>Work that a signal or a message sets off. A command is made for one run.</summary>
public abstract class Command
{
    /// <summary>What came with it, such as the message's body.</summary>
    public object? Data { get; internal set; }

    public abstract void Execute();
}
