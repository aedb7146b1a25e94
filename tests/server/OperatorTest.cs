namespace Zorvanta.Server.Tests;

/// <summary>What whoever runs the server sees and does at its console.</summary>
public sealed class OperatorTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void HelpShowsHowEachCommandIsTyped()
    {
        string help = Run("help");
        Assert.Contains("\nvip Anna  ", help);
        Assert.Equal(help, Run("unheard of"));
        Assert.Equal(help, Run(""));
        foreach (string line in help.Split('\n').Skip(1)) Assert.NotEqual(help, Run(line.Split("  ")[0]));
        Assert.Equal("Type it like this: vip Anna", Run("vip"));
        Assert.Equal("Type it like this: maintenance", Run("maintenance now"));
    }

    string Run(string line) => table.Server.Operator.Run(line);
}
