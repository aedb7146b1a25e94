namespace Zorvanta.Game.Chat;

/// <summary>
/// Chooses a computer opponent's answers to phrases. About half of the opponents never answer. The others answer about half of
/// the phrases, and the same phrase only once. Each match needs an instance of its own.
/// </summary>
public sealed class PhraseAnswerMachine(Random random)
{
    const int MostOfHundred = 50;

    /// <summary>Each line has phrases, and after the colon the possible answers to each of them.</summary>
    const string Table =
        """
        0_1: 0_1
        0_2: 1_4 0_6 0_2
        0_3: 1_4 0_6 0_3
        0_4: 1_4 0_6 0_4
        0_7: 1_4 0_6 0_7
        1_3: 2_6 2_4
        1_5: 1_4 0_6 1_5
        3_1: 2_7 2_1 3_1
        3_2: 2_7 2_1 3_2
        3_3 4_5 7_1 7_3 7_4: 2_3 2_6
        3_4: 2_3 2_4
        3_5: 2_3
        3_6: 2_5
        3_7: 2_7 1_2 2_4 2_3 2_1 3_7
        4_1 4_2: 2_7 2_1
        4_3: 2_7 1_2
        4_4: 2_3 2_2 2_6
        4_6: 4_6 2_6
        4_7: 2_1 2_7 1_2
        5_1: 1_2 2_4 2_7 2_1 5_1
        5_2: 2_7 1_2 1_4 1_1 5_2
        5_6: 1_4 0_6 5_6
        5_7: 1_4 0_6 5_7
        6_1 6_2 6_4 6_5: 0_6
        6_3 6_6 6_7: 0_6 1_4
        7_2: 2_3 2_6 7_2
        7_6: 2_3 2_6 7_6
        7_7: 2_3 2_6 7_7
        8_2 8_3 8_4 8_5 8_6 8_7: 6_1 6_2 6_5
        9_2 9_4: 2_6 1_4
        9_3 9_6 9_7: 2_6 1_4 2_3
        9_5: 2_6
        """;

    static readonly Dictionary<string, string[]> Replies = new(
        from line in Table.Split('\n', StringSplitOptions.TrimEntries)
        let sides = line.Split(": ")
        from phrase in sides[0].Split(' ')
        select KeyValuePair.Create($"set_{phrase}", sides[1].Split(' ')));

    readonly HashSet<string> answeredMessages = [];
    readonly bool hasToSkipAllAnswers = random.Next(100) > MostOfHundred;

    /// <returns>The name of a phrase, or null for no answer.</returns>
    public string? Answer(string phrase)
    {
        if (random.Next(100) > MostOfHundred || hasToSkipAllAnswers) return null;
        if (!Replies.TryGetValue(phrase, out string[]? replies) || !answeredMessages.Add(phrase)) return null;
        return $"set_{replies[random.Next(replies.Length)]}";
    }
}
