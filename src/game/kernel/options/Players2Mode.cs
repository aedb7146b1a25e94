using Zorvanta.Contract.Match;

namespace Zorvanta.Game.Kernel;

public sealed class Players2Mode() : PlayersMode(NAME, 2, false)
{
    public const string NAME = MatchRules.TwoPlayers;
}
