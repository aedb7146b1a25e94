namespace Zorvanta.Game.Match;

public interface IMatchManager
{
    /// <summary>The match that is played or being set up; none before the first.</summary>
    IMatch? Match { get; }
}
