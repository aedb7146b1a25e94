using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Who came first in a match, and who after. When everybody is first, it is a draw.</summary>
public sealed class MatchResult
{
    public const string FINISHED_STATUS = "finished";

    readonly List<IGamePlayer> first = [], second = [], third = [], fourth = [];

    public IReadOnlyList<IGamePlayer> FirstPositionPlayers => first;
    public IReadOnlyList<IGamePlayer> SecondPositionPlayers => second;
    public IReadOnlyList<IGamePlayer> ThirdPositionPlayers => third;
    public IReadOnlyList<IGamePlayer> FourthPositionPlayers => fourth;
    public string Status => FINISHED_STATUS;

    public void AddFirstPosition(IGamePlayer player) => first.Add(player);

    public void AddSecondPosition(IGamePlayer player) => second.Add(player);

    public bool IsDraw() => second.Count + third.Count + fourth.Count == 0;

    public bool HasPlayerWon(IPlayer player) => first.Exists(winner => winner.Username == player.Username);
}
