namespace Zorvanta.Game.Kernel;

public sealed class CouplesMode() : PlayersMode(NAME, 4, true)
{
    public const string NAME = "CouplesMode";
}
