/*
 * Works widgets and panels with the mouse and keys of the headless host and checks what the player
 * would see. Each test adds its widgets to the empty scene, runs the host for a moment so that
 * they take their places, gives input, and then reads texts, positions or open panels. The lengths
 * of the runs are part of the tests, as they decide what counts as a double click and how far an
 * animation has come.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class WidgetsTest : IDisposable
{
    readonly UiGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheSecondClickOfADoubleClickNeitherRepeatsNorUndoesTheFirst()
    {
        var pressed = new List<string>();
        DisplayObject Protected(string name, Action then) => game.Base.Add(Buttons.Primary(() => name, () =>
        {
            pressed.Add(name);
            then();
        }).With(new ProtectDoubleClickView()));
        DisplayObject first = null!;
        // The button removes itself and puts another at the same place, so the next clicks of a
        // fast series land on the new one.
        first = Protected("Use", () =>
        {
            first.Destroy();
            first = Protected("Use no more", () => { });
        });
        game.Host.Run(0.1);
        game.Host.Click(first);
        // The pauses add up, so the clicks come about 0.1, 0.3 and 0.6 seconds after the first.
        // Exactly one of the three may press the new button.
        foreach (double pause in (double[])[0.1, 0.2, 0.3])
        {
            game.Host.Run(pause);
            game.Host.Press();
            game.Host.Release();
        }
        Assert.Equal(["Use", "Use no more"], pressed);

        // The close buttons of two panels are at the same place.
        game.Host.Stage.Templates["Panel"] = () => Surfaces.Panel(() => "Panel", 800, 600);
        for (int i = 0; i < 2; i++)
        {
            game.Panels.Go(new DefaultPanelLoaderModel("Panel"));
            game.Host.Run(1);
        }
        // The last window in the tree belongs to the panel opened last. The second click falls
        // where the close button of the other panel is, and that panel must stay.
        game.Host.MoveTo(game.Base.Parent!.GetInTree<Window>().Last().Close!);
        for (int i = 0; i < 2; i++)
        {
            game.Host.Press();
            game.Host.Release();
            game.Host.Run(0.1);
        }
        Assert.True(game.Panels.HasPanel("Panel"));
    }

    [Fact]
    public void ADoubleClickOpensAPopUpAndALaterClickBesideItClosesIt()
    {
        game.Host.Stage.Templates["Cart"] = () => Surfaces.PopUp(Surfaces.Panel(() => "Cart", 300, 200));
        // The button stands away from the pop-up of 300 by 200, so later clicks on the same spot
        // fall beside the pop-up.
        var button = game.Base.Add(
            Buttons.Primary(() => "View cart", () => game.Panels.Go(new PopUpPanelLoaderModel("Cart"))).At(-400, 250));
        game.Host.Run(0.1);
        game.Host.Click(button);
        game.Host.Run(0.1);
        // This second click comes 0.1 seconds after the first. It still belongs to the double
        // click and must not close what the first one opened.
        game.Host.Press();
        game.Host.Release();
        Assert.True(game.Panels.HasPanel("Cart"));

        game.Host.Run(0.6);
        game.Host.Press();
        game.Host.Release();
        Assert.False(game.Panels.HasPanel("Cart"));
    }

    [Fact]
    public void ALongListHoldsOnlyTheLinesNearItsWindow()
    {
        var list = new ScrollGridsView(600, 400, 200, 50, 3, index =>
            Buttons.Create(ButtonLook.Quiet, () => $"{index}", null, 190, 46).Named($"{index}"));
        var holder = game.Base.Add(new DisplayObject("List") { Components = { list } });
        int[] Items() => [.. holder.GetInTree<Button>().Select(button => int.Parse(button.Object.Name)).Order()];

        list.Show(2000, indexToFocusOn: 1000);
        game.Host.Run(0.1);
        // A window 400 high shows 8 rows of 50 with 3 lines each, so at least 24 lines are needed.
        // The upper bound leaves room for some rows beyond the edges, but not for all 2,000.
        Assert.InRange(Items().Length, 24, 45);
        Assert.Equal(0, holder.Descend().Single(node => node.Name == "1000").StagePosition.Y, 1);

        list.View.Value = 1;
        game.Host.Run(0.1);
        Assert.Equal(1999, Items()[^1]);
        // The last row rests on the lower edge at -200, and half its height of 50 puts its middle
        // at -175.
        Assert.Equal(-175, holder.Descend().Single(node => node.Name == "1999").StagePosition.Y, 1);

        list.Show(2);
        game.Host.Run(0.1);
        Assert.Equal([0, 1], Items());
    }

    [Fact]
    public void AListKeepsItsPlaceWhateverIsAddedAndHoweverHighItsRowsAre()
    {
        int before = 0, made = 0;
        var list = new ListView(600, 400, 50, index =>
        {
            made++;
            // Rows added above shift the indexes but not the names: with before at 100, index 5100
            // is still row 5000 and index 0 is row -100.
            int name = index - before;
            // Heights run from 30 to 99 and differ from row to row. Row 5000 is 30 + 65,000 % 70 =
            // 70 high.
            return new DisplayObject($"{name}") { Components = { new Frame(500, 30 + Math.Abs(name) * 13 % 70) } };
        })
        { FollowsEnd = true };
        var holder = game.Base.Add(new DisplayObject("List") { Components = { list } });
        list.Show(10_000);
        // Heights on the stage grow upwards while SKRect calls the smaller value Top. Top is
        // therefore the lower edge of a row as seen, and Bottom the upper one.
        SKRect Place(int name)
        {
            var row = holder.Descend().Single(node => node.Name == $"{name}");
            return row.ToStage.MapRect(row.Widget!.Box);
        }

        list.GoToEnd();
        game.Host.Run(0.1);
        Assert.Equal(-200, Place(9999).Top, 1);
        // The list stands at its end and FollowsEnd is set, so the added row must come into view
        // at the lower edge.
        list.Add();
        game.Host.Run(0.1);
        Assert.Equal(-200, Place(10_000).Top, 1);

        list.GoTo(5000);
        game.Host.Run(0.1);
        Assert.Equal(200, Place(5000).Bottom, 1);
        list.Add();
        // The argument sets before ahead of the call, so rows made from then on get the right
        // names. Neither the row added at the end nor the 100 above may move row 5000.
        list.AddAbove(before = 100);
        game.Host.Run(0.1);
        Assert.Equal(200, Place(5000).Bottom, 1);

        // Rows of unknown height come in above. The visible ones must move only as far as the player scrolls.
        game.Host.Press(Key.Up);
        game.Host.Run(3);
        Assert.Equal(130, Place(5000).Bottom, 1);
        game.Host.Press(Key.PageDown);
        game.Host.Run(3);
        Assert.InRange(Place(5005).Bottom, 100, 230);
        game.Host.Press(Key.Home);
        game.Host.Run(0.1);
        Assert.Equal(200, Place(-100).Bottom, 1);
        // Counts each row built, repeats included. It must stay far below the 10,102 rows that the
        // list has by now.
        Assert.InRange(made, 30, 200);
    }

    [Fact]
    public void ANumberCountsUpAndKeepsTheHighestUnlessItMayFall()
    {
        var (rising, both) = (Add(new LabelNumberAnimated()), Add(new LabelNumberAnimated { AllowReverse = true }));
        foreach (var number in (LabelNumberAnimated[])[rising, both])
        {
            number.UpdateValue(1500);
            // The first value appears at once, while the next one is counted up to and is still on
            // its way after 0.2 seconds.
            Assert.Equal("1,500", TextOf(number));
            number.UpdateValue(3000);
        }
        game.Host.Run(0.2);
        Assert.InRange(int.Parse(TextOf(rising).Replace(",", "")), 1501, 2999);
        game.Host.Run(0.4);
        rising.UpdateValue(10);
        both.UpdateValue(10);
        game.Host.Run(0.6);
        Assert.Equal(("3,000", "10"), (TextOf(rising), TextOf(both)));
    }

    /// <summary>
    /// The label and the number share one object; TextOf finds the label through it.
    /// </summary>
    LabelNumberAnimated Add(LabelNumberAnimated number)
    {
        game.Base.Add(new DisplayObject { Components = { new Label("", 20, TextWeight.Bold), number } });
        return number;
    }

    static string TextOf(LabelNumberAnimated number) => number.Object.Get<Label>()!.Text;
}
