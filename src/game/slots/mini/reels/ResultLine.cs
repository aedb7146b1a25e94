using static Zorvanta.Contract.Slots.PrizeTypesMiniSlots;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Composes the nine symbols that show a result drawn by the server: first the middle row, which is the pay line, then the upper
/// and the lower row.
/// </summary>
public sealed class ResultLine
{
    public const int Columns = 3;
    public const int FreeSpin = 2, Bonus = 7, Jackpot = 8, RedBonus = 9;

    readonly List<int> symbols = [], candidates;
    readonly Random random;

    ResultLine(Random random, params List<int> candidates) => (this.random, this.candidates) = (random, candidates);

    /// <param name="type">The result. An unknown one is shown like one that pays nothing.</param>
    public static IReadOnlyList<int> Compose(string type, Random random)
    {
        int Draw(int from, int to) => random.Next(from, to);
        int DrawBut7(int from, int to) => Draw(from, to) is var symbol and not Bonus ? symbol : Draw(from, Bonus);

        switch (type)
        {
            case SIMPLE:
                return new ResultLine(random, 1, 2, 3, 4, 5, 6, 7, 8, Draw(1, 8)).Fill(given: 1);
            case DOUBLE:
                return new ResultLine(random, 1, 1, Draw(2, 7), 2, 3, 4, 5, 6, 7).Fill(given: 3);
            case SYMBOL_1 or SYMBOL_2 or SYMBOL_3 or SYMBOL_4 or SYMBOL_5 or SYMBOL_6 or SYMBOL_7 or JACKPOT:
                int equal = type == JACKPOT ? Jackpot : type[^1] - '0';
                return new ResultLine(random, equal, equal, equal, 2, 3, 4, 5, 6, 7).Fill(given: 3);
            case FREE_SPIN or FREE_SPIN_NONE or FREE_SPIN_SIMPLE or FREE_SPIN_DOUBLE:
                int second = Draw(1, 9) is var drawn and not (FreeSpin or Bonus) ? drawn : Draw(3, 7);
                return new ResultLine(random, FreeSpin, second, DrawBut7(1, 9), 1, 3, 4, 5, 6, 7).Fill(given: 3);
            case BONUS or RED_BONUS:
                // The bonus symbol can be in any column. The other two are chosen so that the line doesn't start with another
                // prize.
                int column = Draw(0, Columns);
                List<int> all = [column == 0 ? DrawBut7(1, 9) : DrawBut7(3, 9), DrawBut7(1, 9), 1, 2, 3, 4, 5, 6];
                all.Insert(column, type == BONUS ? Bonus : RedBonus);
                return new ResultLine(random, all).Fill(given: 3);
            default:
                return ComposeLost(random);
        }
    }

    /// <summary>Returns the columns whose symbols on the pay line make up the result.</summary>
    public static IEnumerable<int> WinnersOf(string type, IReadOnlyList<int> line) => type switch
    {
        NONE => [],
        BONUS or RED_BONUS => [line.Take(Columns).ToList().FindIndex(symbol => symbol is Bonus or RedBonus)],
        _ => Enumerable.Range(0, Columns).TakeWhile(column => line[column] == line[0]),
    };

    /// <summary>Moves the first candidates to the pay line in their order, and then fills the other places at random.</summary>
    List<int> Fill(int given)
    {
        while (symbols.Count < given) Move(0);
        // With one of the first two remaining candidates, the line would pay more.
        while (symbols.Count < Columns) Move(random.Next(2, Columns + 2 - symbols.Count));
        while (candidates.Count > 0) Move(random.Next(candidates.Count));
        return symbols;
    }

    void Move(int index)
    {
        symbols.Add(candidates[index]);
        candidates.RemoveAt(index);
    }

    static List<int> ComposeLost(Random random)
    {
        int Draw(int from) => random.Next(from, 8) is var symbol and not Bonus ? symbol : Jackpot;
        int DrawBut(int other) => Draw(1) is var symbol && symbol != other ? symbol : (other + 1) % 6 + 1;

        // Sometimes two symbols are equal, which looks like a near win.
        int first = Draw(3), other = DrawBut(first);
        List<int> line = random.Next(1, 12) switch
        {
            1 => [first, other, other],
            2 => [first, first, other],
            3 => [first, other, first],
            _ => [first, Draw(1), 0],
        };
        if (line[2] == 0) line[2] = line[1] == first ? DrawBut(first) : Draw(1);

        int[] rest = [.. Enumerable.Range(1, 8).Except(line)];
        random.Shuffle(rest);
        line.AddRange(rest.Take(5));
        line.Insert(random.Next(Columns, line.Count + 1), random.Next(1, 9));
        return line;
    }
}
