namespace Zorvanta.Game.Match;

/// <summary>Takes the players to the table.</summary>
public interface IMatchLauncher
{
    void Launch(IMatch match);

    /// <summary>Goes to a match that is running already and still has to be caught up with.</summary>
    void LaunchResyncronized(OnlineMatch match);
}
