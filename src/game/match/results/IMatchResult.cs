using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Who came first in a match, and who after. When everybody is first, it is a draw.</summary>
public interface IMatchResult
{
    IReadOnlyList<IGamePlayer> FirstPositionPlayers { get; }
    IReadOnlyList<IGamePlayer> SecondPositionPlayers { get; }
    IReadOnlyList<IGamePlayer> ThirdPositionPlayers { get; }
    IReadOnlyList<IGamePlayer> FourthPositionPlayers { get; }
    string Status { get; }

    void AddFirstPosition(IGamePlayer player);

    void AddSecondPosition(IGamePlayer player);

    bool IsDraw();

    bool HasPlayerWon(IPlayer player);
}
