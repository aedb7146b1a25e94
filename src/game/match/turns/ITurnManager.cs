using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Whose turn it is.</summary>
public interface ITurnManager
{
    int GetTurnPlayerIndex();

    IGamePlayer? GetTurnPlayer();

    /// <summary>The seat as the game's own class.</summary>
    T? GetTurnPlayer<T>() where T : class, IGamePlayer;

    /// <summary>A name that no seat has changes nothing.</summary>
    void SetTurnPlayer(string? username);

    void SetTurnPlayer(IGamePlayer player);

    void MoveToNextPlayer();

    void RepeatPlayer();

    /// <summary>Nobody acts for the seat whose turn it is, and this device is the one that plays for it.</summary>
    bool HasToSimulateAction();

    void Reset();
}
