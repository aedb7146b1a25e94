namespace Zorvanta.Game.Kernel;

public sealed class Players4Mode() : PlayersMode(NAME, 4, false)
{
    public const string NAME = "Players4Mode";
}
