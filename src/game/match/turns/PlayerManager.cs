using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>The seats of the match, in the order of their turns.</summary>
public sealed class PlayerManager
{
    readonly List<GamePlayer> players = [];

    public IReadOnlyList<GamePlayer> Players => players;

    public GamePlayer? GetPlayer(int index) => index >= 0 && index < players.Count ? players[index] : null;

    /// <summary>The seat, as the game's own class.</summary>
    public T? GetPlayer<T>(int index) where T : GamePlayer => (T?)GetPlayer(index);

    public GamePlayer? GetPlayerByName(string? username) => players.Find(player => player.Username == username);

    public T? GetPlayerByName<T>(string? username) where T : GamePlayer => (T?)GetPlayerByName(username);

    public void AddPlayer(GamePlayer player) => players.Add(player);

    public void ResetPlayers() => players.Clear();

    public int CountPlayers() => players.Count;
}
