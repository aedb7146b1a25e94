using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Chat;

/// <summary>The phrases that the player can use in a match, and their order.</summary>
public sealed class PhraseManager(
    ProductManager products, ISession session, ISmartfoxServerMediator server, ISerializer serializer)
{
    ProductCategory Category => products.Products.Catalogue.Phrases;

    public IReadOnlyList<PhraseSet> FindAllSets() => [.. Category.Products.Cast<PhraseSet>()];

    /// <summary>Returns the phrase sets in use. If the player has chosen none, this is the default set.</summary>
    public IReadOnlyList<PhraseSet> FindActivedSets()
    {
        PhraseSet[] active = [.. FindAllSets().Where(products.Products.IsActived)];
        return active.Length > 0 || Category.Default is not PhraseSet first ? active : [first];
    }

    public void ActivatePhraseSet(PhraseSet set)
    {
        if (products.IsProductActivable(set) && !products.Products.IsActived(set)) products.Activate(set);
    }

    /// <summary>Takes a set out of use. If it was the last one, the default set is used again.</summary>
    public void DeactivatePhraseSet(PhraseSet set)
    {
        products.Deactivate(set);
        foreach (var used in FindActivedSets()) ActivatePhraseSet(used);
    }

    /// <summary>
    /// Returns the phrases of all sets in use: first those that the player has sorted, then the others in the order of the sets.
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

    /// <summary>Saves the order of the phrases, and which of them the player has hidden.</summary>
    public void SaveSortedPhrases(IReadOnlyList<PhraseDto> phrases)
    {
        if (session.Player is not { } player || player.IamGuest()) return;
        // Phrases of sets that are not in use are kept at the end.
        player.SortedPhrases = [.. phrases, .. player.SortedPhrases.Where(old => !phrases.Any(phrase => phrase.n == old.n))];
        server.RequestUpdateSortPhrases(new() { SerializePhrases = serializer.Serialize(player.SortedPhrases) });
    }
}
