using Zorvanta.Contract.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Shop;

/// <summary>The game can show everything that the server sells.</summary>
public sealed class CatalogueTest
{
    readonly ProductCatalogue catalogue = new();

    [Fact]
    public void EveryTableAndCueHasItsLook()
    {
        Compare(catalogue.Tables, TableDesigns.All.Select(table => table.Name));
        Compare(catalogue.Cues, CueDesigns.All.Select(cue => cue.Name));

        static void Compare(ProductCategory sold, IEnumerable<string> drawn) =>
            Assert.Equal(sold.Products.Select(product => product.Name).Order(), drawn.Order());
    }

    [Fact]
    public void EveryCardHasItsNameAndItsPicture()
    {
        using var stage = new HeadlessStage();
        var drawings = stage.Stage.Atlases["collectibles"];
        var cards = catalogue.Categories.SelectMany(category => category.Products).OfType<Collectible>();
        Assert.Empty(cards.Where(card => Trans.Get("Cards/" + card.Name) == "").Select(card => $"{card.Name} has no name"));
        Assert.Empty(cards.Where(card => !drawings.Has(card.Name)).Select(card => $"{card.Name} has no drawing"));
        var pages = cards.Select(card => $"{card.Topic}-{card.Page + 1}").Distinct();
        Assert.All(pages, ground => Assert.True(drawings.Has(ground), ground));
    }
}
