using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>Which quick phrases the player has at hand in a match, and in which order.</summary>
public sealed class PhraseManager(
    ProductManager products, ISession session, ISmartfoxServerMediator server, ISerializer serializer)
{
    ProductCategory Category => products.Products.Catalogue.Phrases;

    public IReadOnlyList<PhraseSet> FindAllSets() => [.. Category.Products.Cast<PhraseSet>()];

    /// <summary>Nobody is without words: who uses no set has the one that is everybody's.</summary>
    public IReadOnlyList<PhraseSet> FindActivedSets()
    {
        PhraseSet[] active = [.. FindAllSets().Where(products.Products.IsActived)];
        return active.Length > 0 || Category.Default is not PhraseSet first ? active : [first];
    }

    public void ActivatePhraseSet(PhraseSet set)
    {
        if (products.IsProductActivable(set) && !products.Products.IsActived(set)) products.Activate(set);
    }

    public void DeactivatePhraseSet(PhraseSet set) => products.Deactivate(set);

    /// <summary>
    /// The phrases of all sets in use: first those that he has ordered, then the others as they stand in the sets.
    /// </summary>
    public List<PhraseDto> GetSortActivePhrases()
    {
        string[] names = [.. FindActivedSets().SelectMany(set => set.Phrases)];
        var sorted = session.Player?.SortedPhrases ?? [];
        return
        [
            .. sorted.Where(phrase => names.Contains(phrase.n)),
            .. names.Except(sorted.Select(phrase => phrase.n)).Select(name => new PhraseDto { n = name }),
        ];
    }

    /// <summary>Keeps the order, and which phrases he doesn't want to see in a match.</summary>
    public void SaveSortedPhrases(IReadOnlyList<PhraseDto> phrases)
    {
        if (session.Player is not { } player || player.IamGuest()) return;
        // Phrases of sets that are not in use wait at their places' end.
        player.SortedPhrases = [.. phrases, .. player.SortedPhrases.Where(old => !phrases.Any(phrase => phrase.n == old.n))];
        server.RequestUpdateSortPhrases(new() { SerializePhrases = serializer.Serialize(player.SortedPhrases) });
    }
}
