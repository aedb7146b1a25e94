using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

public sealed class MatchCalculation : IMatchCalculation
{
    readonly Dictionary<string, (int Score, int Coins)> earnings = [];

    public void Add(IPlayer player, int score, int coins) => earnings[player.Username] = (score, coins);

    public int GetScoreEarned(IPlayer player) => earnings.GetValueOrDefault(player.Username).Score;

    public int GetCoinsEarned(IPlayer player) => earnings.GetValueOrDefault(player.Username).Coins;
}
