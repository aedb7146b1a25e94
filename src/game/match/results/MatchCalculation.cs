using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What each player earned; nothing for one who wasn't in the match.</summary>
public sealed class MatchCalculation
{
    readonly Dictionary<string, (int Score, int Coins)> earnings = [];

    public void Add(Player player, int score, int coins) => earnings[player.Username] = (score, coins);

    public int GetScoreEarned(Player player) => earnings.GetValueOrDefault(player.Username).Score;

    public int GetCoinsEarned(Player player) => earnings.GetValueOrDefault(player.Username).Coins;
}
