using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// What a list of any length shows, of which only what is near the window is known: the server is asked for the rest when
/// somebody scrolls to it.
/// </summary>
/// <param name="request">Asks for what some ids stand for; the answer comes in their order, at once or later.</param>
sealed class LazyRows<T>(ListView list, int batchSize, Action<IReadOnlyList<string>, Action<IReadOnlyList<T>>> request)
    where T : class
{
    readonly Dictionary<int, IReadOnlyList<T>?> batches = [];
    IReadOnlyList<string> ids = [];

    public void Show(IReadOnlyList<string> newIds)
    {
        ids = newIds;
        batches.Clear();
        list.Show(ids.Count);
    }

    /// <summary>None while it is on its way; the list makes its rows anew when it is there.</summary>
    public T? At(int index)
    {
        int batch = index / batchSize;
        if (!batches.ContainsKey(batch)) Request(batch);
        return batches[batch]?.ElementAtOrDefault(index % batchSize);
    }

    void Request(int batch)
    {
        var asked = ids;
        bool isLate = false;
        batches[batch] = null;
        request([.. ids.Skip(batch * batchSize).Take(batchSize)], found =>
        {
            if (ids != asked || list.IsDestroyed) return;
            batches[batch] = found;
            if (isLate) list.Renew();
        });
        isLate = true;
    }
}
