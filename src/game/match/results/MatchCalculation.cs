using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What each player earned; nothing for one who wasn't in the match.</summary>
public sealed class MatchCalculation
{
    readonly Dictionary<string, (int Score, int Coins)> earnings = [];

    public void Add(IPlayer player, int score, int coins) => earnings[player.Username] = (score, coins);

    public int GetScoreEarned(IPlayer player) => earnings.GetValueOrDefault(player.Username).Score;

    public int GetCoinsEarned(IPlayer player) => earnings.GetValueOrDefault(player.Username).Coins;
}
