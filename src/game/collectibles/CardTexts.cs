/*
 * Finds the titles of cards and topics by building translation keys from their names.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

static class CardTexts
{
    public static string TitleOf(Collectible card) => Trans.GetOrRaw("Cards/" + card.Name);

    public static string TitleOf(ProductCategory topic) => Trans.GetOrRaw("MiniSlots/collectible_" + topic.Name);
}
