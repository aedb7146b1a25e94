namespace Zorvanta.Engine.Contexts;

/// <summary>The commands that a context runs for each event name.</summary>
public sealed class CommandBinder
{
    readonly Injector injector;
    readonly Dictionary<string, CommandBinding> bindings = [];

    internal CommandBinder(Injector injector) => this.injector = injector;

    /// <summary>The binding of an event name; a second call goes on with the same binding.</summary>
    public CommandBinding Bind(string eventName)
    {
        if (!bindings.TryGetValue(eventName, out var binding)) bindings[eventName] = binding = new CommandBinding();
        return binding;
    }

    /// <summary>Runs a command at once.</summary>
    public void Run<T>() where T : Command => Run<T>(null);

    /// <param name="data">What the command finds in <see cref="Command.Data"/>.</param>
    public void Run<T>(object? data) where T : Command => ((Command)injector.Create(typeof(T))).Fire("", data, null);

    public bool Has(string eventName) => bindings.ContainsKey(eventName);

    internal void Fire(string eventName, object? data)
    {
        if (!bindings.TryGetValue(eventName, out var binding)) return;
        if (binding.IsOnce) bindings.Remove(eventName);
        if (binding.IsInSequence) RunInSequence(binding.Commands, 0, eventName, data);
        else
            foreach (var type in binding.Commands) ((Command)injector.Create(type)).Fire(eventName, data, null);
    }

    internal void RunInSequence(IReadOnlyList<Type> commands, int first = 0, string eventName = "", object? data = null)
    {
        for (int i = first; i < commands.Count; i++)
        {
            int next = i + 1;
            var command = (Command)injector.Create(commands[i]);
            command.Fire(eventName, data, () => RunInSequence(commands, next, eventName, data));
            if (command.IsRetained || command.IsStopped) return;
        }
    }
}
