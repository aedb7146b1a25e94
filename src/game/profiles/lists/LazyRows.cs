using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The rows of a long list. The data of a row is requested only when the player scrolls near it.</summary>
/// <param name="request">Requests the data for some ids. The answer has the same order, and may come at once or later.</param>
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

    /// <summary>Returns the data of a row, or null while it is requested. The list is rendered again when it arrives.</summary>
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
