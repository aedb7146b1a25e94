namespace Zorvanta.Game.Kernel;

public sealed class OnlineMode : IConnectionMode
{
    public const string NAME = "OnlineMode";

    public string Name => NAME;

    public bool IsOnline() => true;
}
