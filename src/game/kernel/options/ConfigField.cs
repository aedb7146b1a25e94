namespace Zorvanta.Game.Kernel;

public abstract class ConfigField : IConfigField
{
    readonly List<IConfigOption> options = [];

    public abstract string Name { get; }

    public IConfigField AddOption(IConfigOption option)
    {
        options.Add(option);
        return this;
    }

    public IConfigOption? GetOption(string modeName) => options.Find(option => option.Name == modeName);

    public IConfigOption? GetDefaultOption() => options.FirstOrDefault();

    public IReadOnlyList<IConfigOption> GetOptions() => options;

    public int CountOptions() => options.Count;

    public bool IsEmpty() => options.Count == 0;
}
