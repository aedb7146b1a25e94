namespace Zorvanta.Engine.Contexts;

public sealed class CommandBinding
{
    // Replaced, never changed: a running sequence keeps the commands it started with.
    internal Type[] Commands { get; private set; } = [];
    internal bool IsOnce { get; private set; }
    internal bool IsInSequence { get; private set; }

    public CommandBinding To<T>() where T : Command
    {
        Commands = [.. Commands, typeof(T)];
        return this;
    }

    /// <summary>Removes the binding after its first firing.</summary>
    public CommandBinding Once()
    {
        IsOnce = true;
        return this;
    }

    /// <summary>Runs each command when the one before has ended, in the order of binding.</summary>
    public CommandBinding InSequence()
    {
        IsInSequence = true;
        return this;
    }
}
