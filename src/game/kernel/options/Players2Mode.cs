namespace Zorvanta.Game.Kernel;

public sealed class Players2Mode() : PlayersMode(NAME, 2, false)
{
    public const string NAME = "Players2Mode";
}
