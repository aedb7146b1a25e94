/*
 * Shows the bonus cards in the gallery without asking a server, with made-up prizes.
 */
using Zorvanta.Engine;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The bonus cards in the gallery: face down, and with one turned.</summary>
static class BonusCardExhibits
{
    const string Cards = "Gallery/Bonus Cards";

    public static void LoadLayouts(Stage stage) =>
        stage.Templates[Cards] = () => BonusCardContainerLayout.Build(() => Trans.Slots.BONUS_DESCRIPTION, 6, 6);

    public static void AddTo(Gallery gallery)
    {
        gallery.Add("Slots, cards", services => Open(services.Get<IPanelLoader>()));
        gallery.Add("Slots, card turned", services =>
        {
            var cards = Open(services.Get<IPanelLoader>());
            // Turned must be set before SelectCard, which calls it at once. Twelve cards less the
            // turned one leave eleven faces, from 500 to 5500.
            cards.Turned = () => cards.Reveal(
                SlotsBonusCards.Face(25000), [.. Enumerable.Range(1, 11).Select(card => SlotsBonusCards.Face(card * 500))]);
            cards.SelectCard(cards.Cards[2]);
        });
    }

    static BonusCardContainerView Open(IPanelLoader panelLoader)
    {
        // The view hides itself in Init, so the cards stay invisible until Show is called.
        var cards = panelLoader.Go<BonusCardContainerView>(new DefaultPanelLoaderModel(Cards));
        cards.Show();
        return cards;
    }
}
