using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Engine.Tests;

public sealed class WidgetTest : IDisposable
{
    const string Family = "👨‍👩‍👧", LongE = "e\u0301";

    readonly HeadlessStage host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void AFieldTakesWholeLettersOnly()
    {
        var field = AddField("Name", 0);
        field.MaxLength = 6;
        host.Click(field.Object);
        // The field must contain neither a letter without its accent nor half an emoji.
        host.Type("abcde" + LongE + "f");
        Assert.Equal("abcde", field.Text);
        host.Press(Key.Backspace);
        host.Type(LongE);
        host.Press(Key.Left);
        Assert.Equal(4, field.Caret);
        host.Press(Key.Delete);
        Assert.Equal("abcd", field.Text);

        field.MaxLength = 20;
        field.Text = "a" + Family + "b";
        for (float x = -150; x < 0; x += 3)
        {
            host.MoveTo(x, 0);
            host.Press();
            host.Release();
            Assert.Contains(field.Caret, (int[])[0, 1, 1 + Family.Length, 2 + Family.Length]);
        }
    }

    [Fact]
    public void TabMovesTheFocusToTheNextFieldButNeverUnderAPanel()
    {
        var (first, second, covered) = (AddField("First", 100), AddField("Second", 0), AddField("Covered", -100));
        host.Stage.Root.Add(
            new DisplayObject("Panel") { Y = -100, Depth = 1, Components = { new Frame(400, 60), new TouchArea() } });
        host.Click(first.Object);
        host.Type("ann");
        host.Press(Key.Tab);
        host.Type("bob");
        host.Press(Key.Tab);
        host.Type("a");
        Assert.Equal(("anna", "bob", ""), (first.Text, second.Text, covered.Text));

        // This field gives the focus to another one while it loses it.
        first.FocusChanged = hasFocus => { if (!hasFocus) covered.Focus(); };
        second.Focus();
        Assert.Equal((false, false, true), (first.HasFocus, second.HasFocus, covered.HasFocus));
        covered.Object.Destroy();
        host.Type("x");
        Assert.Null(host.Stage.Input.Focus);
    }

    [Fact]
    public void InALongTextTheCaretGoesWhereItIsClickedAndFromLineToLine()
    {
        var field = AddField("Note", 0);
        field.IsMultiline = true;
        field.Height = 120;
        host.Click(field.Object);
        host.Type("one\ntwo\nthree");
        host.Press(Key.Up);
        Assert.Equal("one\ntwo".Length, field.Caret);
        host.Run(0.5);
        host.MoveTo(-158, 55);
        host.Press();
        host.Release();
        Assert.Equal(0, field.Caret);
        host.Press(Key.Down);
        host.Type("2");
        Assert.Equal("one\n2two\nthree", field.Text);
    }

    [Fact]
    public void AListIsThrownEquallyFarWithFastAndSlowMice()
    {
        var list = AddList();
        float Throw(int movesInFrame)
        {
            list.ResetToStart();
            host.MoveTo(0, -100);
            host.Press();
            for (int i = 1; i <= 8 * movesInFrame; i++)
            {
                host.Stage.Input.MovePointer(640, 360 + (100 - 20f * i / movesInFrame) / host.Stage.Screen.UnitsPerPixel);
                if (i % movesInFrame == 0) host.Run(Stage.FixedStep);
            }
            host.Release();
            float released = list.Offset;
            host.Run(3);
            return list.Offset - released;
        }
        float one = Throw(1);
        Assert.InRange(one, 100, 400);
        Assert.InRange(Throw(8), one - 20, one + 20);
    }

    [Fact]
    public void AListStaysWithinItsEndsAndItsRowsAreTouchedWhereTheyShow()
    {
        var list = AddList();
        var last = list.Content.Children[^1];
        string clicked = "";
        foreach (var row in list.Content.Children) row.Get<TouchArea>()!.Clicked = () => clicked = row.Name;

        host.MoveTo(0, 0);
        host.Stage.Input.TurnWheel(-100);
        host.Run(2);
        Assert.Equal((1f, list.Range), (list.Value, list.Offset));
        host.Click(last);
        Assert.Equal("19", clicked);

        host.MoveTo(0, 0);
        host.Drag(0, 140);
        host.Run(2);
        Assert.Equal(1, list.Value);

        list.CenterOn(list.Content.Children[10]);
        host.Run(2);
        host.MoveTo(0, 0);
        host.Press();
        host.Release();
        Assert.Equal("10", clicked);
        // Rows beyond the edge of the list can't be touched.
        host.MoveTo(0, 170);
        Assert.Null(host.Stage.Input.Hovered);
    }

    [Fact]
    public void AStackFollowsTheSizeAndTheVisibilityOfItsItems()
    {
        DisplayObject Item(float width, float height) => new() { Components = { new Frame(width, height) } };
        var (a, b, c) = (Item(100, 20), Item(60, 30), Item(100, 40));
        var (ground, inner) = (Item(1, 1), new Stack { IsHorizontal = true, Gap = 10, Align = 0, WrapAt = 200 });
        var stack = new Stack { Gap = 5, Padding = 10, Align = 0, Ground = ground };
        host.Stage.Root.Add(new DisplayObject
        {
            Components = { stack },
            Children = { ground, a, new() { Components = { inner }, Children = { b, c } } },
        });
        host.Run(0.1);
        Assert.Equal((190, 85), (stack.Width, stack.Height));
        Assert.Equal((190, 85), (ground.Widget!.Width, ground.Widget.Height));
        Assert.Equal((-35, 22.5f), (a.X, a.Y));
        Assert.Equal((-55, 5), (b.X, b.Y));

        b.Widget!.Width = 100;
        host.Run(0.1);
        Assert.Equal(new SKSize(120, 20 + 20 + 5 + 30 + 10 + 40), stack.Box.Size);

        b.IsActive = false;
        host.Run(0.1);
        Assert.Equal((120, 85), (stack.Width, stack.Height));
        Assert.Equal(0, c.Y);
    }

    [Fact]
    public void ParticlesStartAnewWhenTheyAreShownAgain()
    {
        var confetti = new Particles { Life = 0.5f };
        var item = host.Stage.Root.Add(new DisplayObject { Components = { confetti } });
        host.Run(0.25);
        Assert.True(confetti.IsRunning);
        host.Run(0.5);
        Assert.False(confetti.IsRunning);
        item.IsActive = false;
        host.Run(0.1);
        item.IsActive = true;
        host.Run(0.1);
        Assert.True(confetti.IsRunning);
    }

    [Fact]
    public void HebrewIsReadFromRightToLeft()
    {
        const string text = "ab שלום, עולם 12 cd";
        var style = new TextStyle(24);
        using var line = new TextLayout(text, style);
        int[] places = [.. Enumerable.Range(0, text.Length).OrderBy(character => line.PlaceOf(character).X)];
        string seen = string.Concat(places.Select(place => text[place]));
        Assert.Equal("ab םלוע ,םולש 12 cd", seen);

        using var narrow = new TextLayout("שלום עולם", style, TextLayout.Measure("שלום עו", style));
        Assert.Equal((2, 0f), (narrow.LineCount, narrow.PlaceOf(9).X));
        Assert.Equal(style.LineHeight, narrow.PlaceOf(5).Y);
    }

    [Fact]
    public void CentredTextIsEvenAndKeepsItsWordsWhole()
    {
        var style = new TextStyle(24);
        const string text = "Incomprehensibilities now";
        float longest = TextLayout.Measure("Incomprehensibilities", style);
        using var layout = new TextLayout(text, style, longest + 5, TextAlign.Center);
        Assert.Equal(2, layout.LineCount);
        Assert.Equal(longest, layout.Width, 1);
    }

    [Fact]
    public void AFrameLooksTheSamePaintedAndCopied()
    {
        host.Stage.Screen = new ScreenSize(1024, 768);
        host.Stage.Root.Add(new DisplayObject
        {
            Components =
            {
                new Frame(200, 80, 16)
                {
                    Color = SKColors.Gold,
                    BottomColor = SKColors.Brown,
                    BorderColor = new(0x40FFFFFF),
                    ShadowColor = new(0x80000000),
                },
            },
        });
        var large = host.Stage.Root.Add(new DisplayObject { Depth = -1 }).Add(new Frame(450, 450) { Color = SKColors.Black });
        using var painted = Look();
        // Enough others to fill every page, so that the frame must be painted anew.
        for (int i = 0; i < 80; i++)
        {
            large.Radius = i;
            Look().Dispose();
            using var copied = Look();
            Assert.True(Difference(painted, copied) <= 4, $"Copy {i} differs by {Difference(painted, copied)}.");
        }
        host.Dispose();

        SKBitmap Look()
        {
            host.Run(Stage.FixedStep);
            using var image = host.Draw();
            return SKBitmap.FromImage(image);
        }

        // Compares only the area around the frame, because the corners of the large one change.
        static int Difference(SKBitmap one, SKBitmap other) => (
            from x in Enumerable.Range(392, 240)
            from y in Enumerable.Range(324, 120)
            let colors = (One: one.GetPixel(x, y), Other: other.GetPixel(x, y))
            select Math.Abs(colors.One.Red - colors.Other.Red) + Math.Abs(colors.One.Blue - colors.Other.Blue)).Max();
    }

    [Fact]
    public void AFrameThatGrowsIsCopiedAndAsSharpAsEverWhenItRests()
    {
        var box = host.Stage.Root.Add(new DisplayObject
        {
            Components = { new Frame(200, 80, 16) { Color = SKColors.Gold, BorderColor = SKColors.Black, BorderWidth = 4 } },
        });
        box.Scale = 1.3f;
        using var atRest = Look();
        box.Scale = 1.2f;
        Look().Dispose();
        box.Scale = 1.3f;
        using var onItsWay = Look();
        using var backAtRest = Look();
        Assert.NotEqual(atRest.Bytes, onItsWay.Bytes);
        Assert.Equal(atRest.Bytes, backAtRest.Bytes);
        foreach (var (x, y) in new[] { (530, 360), (640, 360), (750, 360) })
            Assert.Equal(atRest.GetPixel(x, y), onItsWay.GetPixel(x, y));
        Assert.False(host.Stage.Look.HasChanged);
        host.Dispose();

        SKBitmap Look()
        {
            host.Run(Stage.FixedStep);
            using var image = host.Draw();
            host.Run(Stage.FixedStep);
            return SKBitmap.FromImage(image);
        }
    }

    [Fact]
    public void LabelsOfAGroupShrinkAndGrowTogether()
    {
        var group = new LabelGroup();
        Label[] labels = [.. Enumerable.Range(0, 3).Select(_ => new Label("Play", 20) { MaxWidth = 100, ShrinkToFit = true })];
        float full = labels[0].Height;
        foreach (var label in labels) host.Stage.Root.Add(new DisplayObject { Components = { label } });
        foreach (var label in labels) label.Group = group;
        labels[1].Text = "Play against whoever is there";
        Assert.InRange(labels[1].Width, 99, 101);
        Assert.Equal(labels[1].Height, labels[0].Height);
        Assert.InRange(labels[0].Height, 1, full / 2);

        // A label that is destroyed no longer shrinks the others.
        labels[1].Object.Destroy();
        Assert.Equal((full, full), (labels[0].Height, labels[2].Height));
    }

    TextInput AddField(string name, float y)
    {
        var field = new TextInput();
        host.Stage.Root.Add(new DisplayObject(name) { Y = y, Components = { field } });
        host.Run(Stage.FixedStep);
        return field;
    }

    ScrollView AddList()
    {
        var rows = new DisplayObject("Rows");
        for (int i = 0; i < 20; i++)
        {
            rows.Add(new DisplayObject($"{i}")
            {
                X = 150,
                Y = -30 - i * 60,
                Components = { new Frame(300, 56), new TouchArea() },
            });
        }

        var list = new ScrollView(300, 300, rows);
        host.Stage.Root.Add(new DisplayObject("List") { Components = { list }, Children = { rows } });
        host.Run(0.1);
        return list;
    }
}
