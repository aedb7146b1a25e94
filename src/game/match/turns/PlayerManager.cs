using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>The seats of the match, in the order of their turns.</summary>
public sealed class PlayerManager
{
    readonly List<IGamePlayer> players = [];

    public IReadOnlyList<IGamePlayer> Players => players;

    public IGamePlayer? GetPlayer(int index) => index >= 0 && index < players.Count ? players[index] : null;

    /// <summary>The seat as the game's own class.</summary>
    public T? GetPlayer<T>(int index) where T : class, IGamePlayer => (T?)GetPlayer(index);

    public IGamePlayer? GetPlayerByName(string? username) => players.Find(player => player.Username == username);

    public T? GetPlayerByName<T>(string? username) where T : class, IGamePlayer => (T?)GetPlayerByName(username);

    public void AddPlayer(IGamePlayer player) => players.Add(player);

    public void ResetPlayers() => players.Clear();

    public int CountPlayers() => players.Count;
}
