using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Chat;

/// <summary>The last chat messages of each player, which are added to reports for the operator.</summary>
sealed class RecentLines
{
    const int LinesOfOne = 10, MostPlayers = 10_000;

    readonly OrderedDictionary<long, Queue<string>> lines = [];

    public void Add(Account speaker, string line)
    {
        if (!lines.TryGetValue(speaker.Id, out var own))
        {
            if (lines.Count == MostPlayers) lines.RemoveAt(0);
            lines.Add(speaker.Id, own = new());
        }
        if (own.Count == LinesOfOne) own.Dequeue();
        own.Enqueue($"{speaker.Name}: {line}");
    }

    public IEnumerable<string> Find(long account) => lines.GetValueOrDefault(account) ?? [];
}
