namespace Zorvanta.Game.Match;

public sealed class MatchManager(IMatchSessionConfigurator configurator) : IMatchManager
{
    public IMatch? Match => configurator.GetMatch();
}
