namespace Zorvanta.Game.Match;

/// <summary>Notices when an online match has gone silent, and disconnects.</summary>
public interface IConnectionChecker
{
    /// <summary>Checks until the match is over.</summary>
    void Start();

    void ConfirmActionReceived();

    void ConfirmUserStatus();
}
