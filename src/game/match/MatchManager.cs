namespace Zorvanta.Game.Match;

public sealed class MatchManager(MatchSessionConfigurator configurator)
{
    /// <summary>The match that is played or being set up; none before the first.</summary>
    public AbstractMatch? Match => configurator.GetMatch();
}
