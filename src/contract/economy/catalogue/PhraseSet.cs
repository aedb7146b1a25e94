namespace Zorvanta.Contract.Economy;

/// <summary>
/// Seven ready-made messages for the chat of a match. Only their names are sent, so that players read them in their own language.
/// </summary>
public sealed class PhraseSet(string name, int cost, bool isVip = false) : Product(name, cost, isVip)
{
    const int Length = 7;

    /// <summary>The names of the phrases, such as "set_3_1".</summary>
    public IReadOnlyList<string> Phrases { get; } = [.. Enumerable.Range(1, Length).Select(number => $"{name}_{number}")];

    /// <summary>The set that contains a phrase; null if none does.</summary>
    public static PhraseSet? Find(ProductCatalogue catalogue, string phrase) =>
        catalogue.Phrases.Products.Cast<PhraseSet>().FirstOrDefault(set => set.Phrases.Contains(phrase));

    internal static PhraseSet[] CreateAll() =>
    [
        new("set_0", 0),
        new("set_1", 100),
        new("set_2", 0, isVip: true),
        new("set_3", 300),
        new("set_4", 1000),
        new("set_5", 0, isVip: true),
        new("set_6", 4000),
        new("set_7", 0, isVip: true),
        new("set_8", 6000),
        new("set_9", 8000),
    ];
}
