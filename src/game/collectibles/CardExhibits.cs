/*
 * Registers gallery entries that show the card pictures on one sheet, and open the book and the
 * single card in chosen states. LoadLayouts stores the builder of the sheet under the same key
 * that AddTo gives to its panel. Where an entry needs owned cards, Own first writes stock and new
 * marks into the products, and only then is a view opened, because the views read them as they
 * render.
 */
using Zorvanta.Contract.Economy;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>All cards side by side in the gallery, and the book in several states.</summary>
static class CardExhibits
{
    const string AllCards = "Gallery/Cards";

    public static void LoadLayouts(Stage stage) => stage.Templates[AllCards] = BuildAll;

    public static void AddTo(Gallery gallery)
    {
        gallery.AddPanel("Cards", AllCards);
        gallery.Add("Collection", services => CollectibleBookView.Open(services.Get<IPanelLoader>()));
        gallery.Add("Collection, a card won", services =>
        {
            // Leaves out the cards whose number is a multiple of 3. The won card 29 has remainder
            // 2, so it is among the owned ones.
            Own(services, card => card.Number % 3 != 0);
            CollectibleBookView.Open(services.Get<IPanelLoader>(), Find(services, "collectible|animals|animals-29"));
        });
        gallery.Add("Collection, a full topic", services =>
        {
            Own(services, _ => true);
            CollectibleBookView.Open(services.Get<IPanelLoader>(), Find(services, "collectible|pirates|pirates-24"));
        });
        gallery.Add("Collection, one card", services =>
            CardView.Open(services.Get<IPanelLoader>(), Find(services, "collectible|classic-tales|classic-tales-15")));
        gallery.Add("Collection, one card of the player's", services =>
        {
            Own(services, _ => true);
            CardView.Open(services.Get<IPanelLoader>(), Find(services, "collectible|animals|animals-12"));
        });
    }

    static Collectible Find(Injector services, string id) =>
        (Collectible)services.Get<ProductManager>().Products.Catalogue.Find(id)!;

    static void Own(Injector services, Func<Collectible, bool> isOwned)
    {
        var products = services.Get<ProductManager>().Products;
        foreach (var card in services.Get<CardCollection>().Topics.SelectMany(topic => topic.Products).OfType<Collectible>())
        {
            if (!isOwned(card)) continue;
            // Gives two copies where the number leaves 3 when divided by 4, else one: card 7 gets
            // 1 + 3 / 3 = 2, card 12 gets 1 + 0 / 3 = 1.
            products.SetStock(card, 1 + card.Number % 4 / 3);
            products.SetNew(card, card.Number == 26);
        }
    }

    static DisplayObject BuildAll()
    {
        const int perRow = 18;
        const float width = 54, height = width * CardPictures.Shape;
        var sheet = new DisplayObject("Sheet");
        var cards = new ProductCatalogue().Categories.SelectMany(category => category.Products).OfType<Collectible>();
        foreach (var (index, card) in cards.Index())
        {
            // The columns are centred on 0: 18 cards at steps of 56 run from -476 to 476. Integer
            // division puts index 18 at the start of the second row, 51.2 lower.
            sheet.Add(new DisplayObject(card.Name)
            {
                X = (index % perRow - (perRow - 1) / 2f) * (width + 2),
                Y = 320 - index / perRow * (height + 8),
                Components = { new Sprite(CardPictures.Atlas, card.Name) { Width = width, Height = height } },
            });
        }
        return sheet;
    }
}
