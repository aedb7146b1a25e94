using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Whose turn it is.</summary>
public sealed class TurnManager(PlayerManager playerManager)
{
    int currentTurnIndex;

    /// <summary>Whether a person at this computer has the turn.</summary>
    public bool IsHumanTurn => GetTurnPlayer()?.IsHuman() == true;

    public int GetTurnPlayerIndex() => currentTurnIndex;

    public GamePlayer? GetTurnPlayer() => playerManager.GetPlayer(currentTurnIndex);

    /// <summary>The seat, as the game's own class.</summary>
    public T? GetTurnPlayer<T>() where T : GamePlayer => playerManager.GetPlayer<T>(currentTurnIndex);

    /// <summary>Gives the turn to the player with this name. An unknown name changes nothing.</summary>
    public void SetTurnPlayer(string? username)
    {
        for (int i = 0; i < playerManager.CountPlayers(); i++)
        {
            if (playerManager.Players[i].Username != username) continue;
            currentTurnIndex = i;
            return;
        }
    }

    public void MoveToNextPlayer() =>
        currentTurnIndex = currentTurnIndex + 1 < playerManager.CountPlayers() ? currentTurnIndex + 1 : 0;

    /// <summary>
    /// Whether the seat whose turn it is has no person, and this client is the one that plays for it or asks the server to.
    /// </summary>
    public bool HasToSimulateAction()
    {
        if (GetTurnPlayer() is not { } seat) return false;
        if (!seat.IsDisconnectedUser() && !seat.IsCpu() && !seat.IsNpc()) return false;
        // All clients find the same person: the nearest one who sits before the seat.
        int count = playerManager.CountPlayers();
        for (int step = 1; step < count; step++)
        {
            var before = playerManager.Players[(currentTurnIndex - step + count) % count];
            if (before.IsHuman()) return true;
            if (before.IsOnlineUser()) return false;
        }
        // Offline, two computer opponents can play against each other.
        return playerManager.Players.All(player => player.IsCpu());
    }

    public void Reset() => currentTurnIndex = 0;
}
