using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Match;

/// <summary>Remembers the player's places in the rankings before the match.</summary>
public sealed class PreMatchEnvironment(HighscoreProvider highscoreProvider, ISession session)
{
    /// <summary>Null until the server has answered.</summary>
    public RankingResponse? LastUserRanking { get; private set; }

    public void SnapEnvironment(AbstractMatch match)
    {
        LastUserRanking = null;
        if (match.IsOnline() && session.Player is { } player)
            highscoreProvider.RequestRanking(player, ranking => LastUserRanking = ranking);
    }
}
