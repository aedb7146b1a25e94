/*
 * Checks that the venue list and the theme list agree in names and order, and that each theme has
 * a title and distinct, existing pictures.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Slots;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Slots;

public sealed class SlotsThemesTest
{
    [Fact]
    public void EveryVenueHasALookAndAPictureForEachSymbol()
    {
        using var stage = new HeadlessStage();
        Assert.Equal(SlotsVenue.All.Select(venue => venue.Name), SlotsThemes.All.Select(theme => theme.Name));
        Assert.Empty(SlotsThemes.All.Where(theme => theme.Title == "").Select(theme => theme.Name));
        foreach (var theme in SlotsThemes.All)
        {
            // Symbol values begin at 1, so index 0 stands for value 1. The count must therefore
            // equal the value of VENUE_BONUS_HIGH.
            var pictures = theme.Symbols.Select((_, i) => theme.Symbol((SlotsSymbol)(i + 1), 100)).ToList();
            Assert.All(pictures, picture => Assert.NotNull(stage.Stage.Atlases.Find(picture.Atlas, picture.Name)));
            Assert.Equal((int)SlotsSymbol.VENUE_BONUS_HIGH, pictures.Count);
            Assert.Distinct(pictures.Select(picture => picture.Name));
        }
    }
}
