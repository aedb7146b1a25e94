namespace Zorvanta.Game.Kernel;

public sealed class Players3Mode() : PlayersMode(NAME, 3, false)
{
    public const string NAME = "Players3Mode";
}
