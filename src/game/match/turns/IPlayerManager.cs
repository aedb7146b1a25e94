using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>The seats of the match, in the order of their turns.</summary>
public interface IPlayerManager
{
    IReadOnlyList<IGamePlayer> Players { get; }

    IGamePlayer? GetPlayer(int index);

    /// <summary>The seat as the game's own class.</summary>
    T? GetPlayer<T>(int index) where T : class, IGamePlayer;

    IGamePlayer? GetPlayerByName(string? username);

    T? GetPlayerByName<T>(string? username) where T : class, IGamePlayer;

    void AddPlayer(IGamePlayer player);

    void ResetPlayers();

    int CountPlayers();
}
