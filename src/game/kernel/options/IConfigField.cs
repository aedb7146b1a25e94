namespace Zorvanta.Game.Kernel;

/// <summary>A named list of options; the first is the default.</summary>
public interface IConfigField
{
    string Name { get; }
    IConfigField AddOption(IConfigOption option);
    IConfigOption? GetOption(string modeName);
    IConfigOption? GetDefaultOption();
    IReadOnlyList<IConfigOption> GetOptions();
    int CountOptions();
    bool IsEmpty();
}
