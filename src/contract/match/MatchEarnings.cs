namespace Zorvanta.Contract.Match;

/// <summary>What a match pays. The game shows it at once and the server books it, so both calculate it here.</summary>
public static class MatchEarnings
{
    /// <summary>The stake for which the points below are given. Higher stakes multiply them.</summary>
    public const int SCORE_BASE = 100;

    /// <summary>The share of the pot that isn't paid to the players.</summary>
    public const float COMMISSION_PERCENTAJE = 0.25f;

    static readonly int[] TwoPlayerScores = [100, 20];
    static readonly int[] ThreePlayerScores = [200, 30, 10];
    static readonly int[] FourPlayerScores = [300, 50, 30, 10];
    static readonly int[] DrawScores = [40, 40, 40, 40];

    /// <summary>The ranking points for a position, counted from 0.</summary>
    public static int Points(int bet, int numPlayers, bool isCouples, bool isDraw, int positionIndex)
    {
        int[] scores = (isDraw, numPlayers) switch
        {
            (true, _) => DrawScores,
            (_, 3) => ThreePlayerScores,
            (_, 4) when !isCouples => FourPlayerScores,
            _ => TwoPlayerScores,
        };
        return bet / SCORE_BASE * scores[positionIndex];
    }

    /// <summary>The coins for each player in first position. The others get none.</summary>
    public static int FirstPositionCoins(int bet, int numPlayers, bool isCouples, bool isDraw)
    {
        int pot = isDraw ? bet : isCouples ? bet * numPlayers / 2 : bet * numPlayers;
        return pot - (int)(COMMISSION_PERCENTAJE * pot);
    }
}
