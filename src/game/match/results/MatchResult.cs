using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Who came first in a match, and who after. When everybody is first, it is a draw.</summary>
public sealed class MatchResult
{
    public const string FINISHED_STATUS = "finished";

    readonly List<GamePlayer> first = [], second = [], third = [], fourth = [];

    public IReadOnlyList<GamePlayer> FirstPositionPlayers => first;
    public IReadOnlyList<GamePlayer> SecondPositionPlayers => second;
    public IReadOnlyList<GamePlayer> ThirdPositionPlayers => third;
    public IReadOnlyList<GamePlayer> FourthPositionPlayers => fourth;
    public string Status => FINISHED_STATUS;

    public void AddFirstPosition(GamePlayer player) => first.Add(player);

    public void AddSecondPosition(GamePlayer player) => second.Add(player);

    public bool IsDraw() => second.Count + third.Count + fourth.Count == 0;

    public bool HasPlayerWon(Player player) => first.Exists(winner => winner.Username == player.Username);
}
