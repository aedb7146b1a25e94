namespace Zorvanta.Game.Kernel;

public sealed class OfflineMode : IConnectionMode
{
    public const string NAME = "OfflineMode";

    public string Name => NAME;

    public bool IsOnline() => false;
}
