namespace Zorvanta.Game.Match;

/// <summary>Notices when an online match has gone silent.</summary>
public interface IConnectionChecker
{
    void Start();

    /// <summary>One check; too many of them without a sign from the server disconnect.</summary>
    void CheckConnectionStatus();

    void ConfirmActionReceived();

    void ConfirmUserStatus();
}
