/*
 * Plays the phrase shop as a player would: Anna enters, opens the shop panel, clicks and drags,
 * and Run lets the game go on between the steps. The results are read from PhraseManager, not from
 * the picture. Each step builds on the one before, so the sets bought, switched off or moved
 * earlier decide what the later assertions expect.
 */
using SkiaSharp;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Chat;

public sealed class PhraseShopTest
{
    [Fact]
    public void APlayerBuysPhrasesAndSortsThem()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(ShopPanels.Phrases));
        anna.Run(1);
        anna.Click("100");
        anna.Run(1);
        var phrases = anna.Get<PhraseManager>();
        // Anna paid for one set only, so set_0 was active before she bought anything.
        Assert.Equal(["set_0", "set_1"], phrases.FindActivedSets().Select(set => set.Name));
        var bought = anna.Stage.Scene!.GetInTree<PhrasePanelView>().Single().Object.Descend().First(node => node.Name == "set_1");
        anna.Click(bought.Descend().Single(node => node.Name == Icons.Close));
        anna.Run(0.2);
        Assert.Equal(["set_0"], phrases.FindActivedSets().Select(set => set.Name));
        // USE switches on again the set that was closed above, and it returns to its old place
        // behind set_0.
        anna.Click(Trans.Shop.USE);
        anna.Run(0.2);
        Assert.Equal(["set_0", "set_1"], phrases.FindActivedSets().Select(set => set.Name));

        anna.Click(Trans.Shop.SORT_PHRASES);
        anna.Run(1);
        var panel = anna.Stage.Scene!.GetInTree<PhraseSortPanelView>().Single().Object;
        var row = panel.Descend().Single(node => node.Name == "set_0_3");
        // The target is read before the drag, because the rows change places as soon as one is
        // moved.
        var first = panel.Descend().Single(node => node.Name == "set_0_1").StagePosition;
        anna.MoveTo(row);
        anna.Drag(first.X, first.Y);
        anna.Click(row.Descend().Single(node => node.Name == Icons.Eye));
        // The order is saved after a second, even if the panel stays open.
        anna.Run(1.1);

        var sorted = phrases.GetSortActivePhrases();
        Assert.Equal(["set_0_3", "set_0_1", "set_0_2", "set_0_4"], sorted.Take(4).Select(phrase => phrase.n));
        // The click on the eye hid the phrase. It keeps its place and still counts among the 14.
        Assert.False(sorted[0].IsActive());
        Assert.Equal(14, sorted.Count);

        // The list scrolls while a phrase is held at its edge.
        var list = panel.GetInTree<ScrollView>().Single();
        anna.MoveTo(row);
        anna.Press();
        // MoveTo takes stage coordinates, so a point in the list's own coordinates is mapped
        // first.
        var bottom = list.Object.ToStage.MapPoint(new SKPoint(0, -300));
        anna.MoveTo(bottom.X, bottom.Y);
        anna.Run(3);
        anna.Release();
        anna.Run(1.1);
        Assert.Equal("set_0_3", phrases.GetSortActivePhrases()[^1].n);
    }

    [Fact]
    public void TheFirstPhrasesReplaceTheLastOnesSwitchedOffAndStayAfterAPurchase()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(ShopPanels.Phrases));
        anna.Run(1);
        anna.Click("100");
        anna.Run(1);
        // set_0 is closed first and set_1 last. The purchase of set_3 then finds set_0 active
        // again, and leaves it so.
        foreach (string set in (string[])["set_0", "set_1"])
        {
            anna.Click(anna.Stage.Scene!.GetInTree<PhrasePanelView>().Single().Object.Descend().First(node => node.Name == set)
                .Descend().Single(node => node.Name == Icons.Close));
            anna.Run(1);
        }
        anna.Click("300");
        anna.Run(1);
        Assert.Equal(["set_0", "set_3"], anna.Get<PhraseManager>().FindActivedSets().Select(set => set.Name));
    }
}
