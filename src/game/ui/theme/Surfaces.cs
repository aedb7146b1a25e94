using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Panels, pop-ups, and the backgrounds of the parts of a screen.</summary>
public static class Surfaces
{
    /// <summary>The width of the wood around a panel's cloth.</summary>
    public const float Rail = 12;

    /// <summary>A plain background for a group of objects.</summary>
    public static DisplayObject Card(float width, float height) => new("Card")
    {
        Components =
        {
            new Frame(width, height, Measures.Round)
            {
                Color = Palette.Slate,
                BottomColor = Palette.Deep,
                BorderColor = Palette.Edge,
                ShadowColor = Palette.Shadow,
                ShadowSize = 18,
                ShadowDrop = 6,
            },
        },
    };

    /// <summary>A darker area within a card, for lists and rows.</summary>
    public static DisplayObject Bed(float width, float height, float radius = Measures.RoundSmall) => new("Bed")
    {
        Components =
        {
            new Frame(width, height, radius) { Color = new SKColor(0x48000000), BorderColor = new SKColor(0x14FFFFFF) },
        },
    };

    /// <summary>The wooden frame of a panel.</summary>
    public static Frame Wood(float width, float height) => new(width, height, Measures.RoundLarge)
    {
        Color = Palette.WalnutLight,
        BottomColor = Palette.WalnutDark,
        BorderColor = Palette.Brass.WithAlpha(0xB0),
        BorderWidth = 2,
        ShadowColor = new SKColor(0xC0000000),
        ShadowSize = 44,
        ShadowDrop = 14,
    };

    /// <summary>A panel without a title, for a few words or buttons: cloth in a wooden frame.</summary>
    public static DisplayObject Board(float width, float height) => new("Board")
    {
        Components = { Wood(width, height), new TouchArea() },
        Children = { new("Cloth") { Components = { Cloth(width - 2 * Rail, height - 2 * Rail) } } },
    };

    /// <summary>A board whose height follows from the column of objects on it.</summary>
    public static DisplayObject Board(float width, float gap, SKPoint pivot, params ReadOnlySpan<DisplayObject> column)
    {
        DisplayObject wood = new("Wood") { Components = { Wood(width, 0) } };
        DisplayObject cloth = new("Cloth") { Components = { Cloth(width - 2 * Rail, 0) } };
        var contents = new DisplayObject("Column")
        {
            Components = { new Stack { Gap = gap, Padding = gap, Ground = cloth, Least = new(width - 2 * Rail, 0) } },
            Children = { cloth },
        }.With(column);
        return new DisplayObject("Board")
        {
            Components = { new Stack { Padding = Rail, Ground = wood, Pivot = pivot }, new TouchArea() },
            Children = { wood, contents },
        };
    }

    static Frame Cloth(float width, float height) => new(width, height, Measures.Round)
    {
        Color = Palette.Slate,
        BottomColor = Palette.Deep,
        BorderColor = new SKColor(0x70000000),
        BorderWidth = 2,
    };

    /// <summary>A panel that looks like the table: cloth in a wooden frame, with the title at the top.</summary>
    /// <param name="close">The action of the close button. If null, there is no button.</param>
    public static DisplayObject Window(Func<string> title, float width, float height, Action? close = null)
    {
        float titleY = (height - Measures.TitleBar) / 2;
        var caption = Texts.Line(title, Typography.Title, Palette.Ivory, width - 220).At(0, titleY).Named("Title");
        caption.Get<Label>()!.Shadow = Palette.Shadow;
        var cloth = new DisplayObject("Cloth")
        {
            Y = (Rail - Measures.TitleBar) / 2,
            Components = { Cloth(width - 2 * Rail, height - Measures.TitleBar - Rail) },
        };
        var cross = close == null ? null : Buttons.Icon(Icons.Close, close, 48, ButtonLook.Quiet).Named("Close")
            .At((width - Measures.TitleBar) / 2, titleY);
        var window = new DisplayObject("Window")
        {
            Components =
            {
                Wood(width, height),
                // Keeps clicks on the panel from reaching what is behind it.
                new TouchArea(),
                new Window { Title = caption.Get<LocalizedText>()!, Cloth = cloth, Close = cross },
            },
            Children = { cloth, caption },
        };
        return cross == null ? window : window.With(cross);
    }

    /// <summary>A window to open with <see cref="IPanelLoader"/>. Its close button goes back.</summary>
    public static DisplayObject Panel(Func<string> title, float width, float height)
    {
        var panel = Window(title, width, height, static () => { });
        panel.Get<Window>()!.Close!.With(new BackButtonView()).With(new ProtectDoubleClickView());
        return panel;
    }

    /// <param name="caption">Changes the title.</param>
    public static DisplayObject Panel(Func<string> title, float width, float height, out LocalizedText caption)
    {
        var panel = Panel(title, width, height);
        caption = panel.Get<Window>()!.Title;
        return panel;
    }

    /// <summary>Clips a light effect to the cloth of a window.</summary>
    public static DisplayObject OnCloth(float width, float height, DisplayObject light)
    {
        float side = width / 2 - Rail;
        return new DisplayObject("Light")
        {
            Components =
            {
                new Panel
                {
                    Clip = new(-side, Rail - height / 2, side, height / 2 - Measures.TitleBar),
                    ClipCorner = Measures.Round,
                },
            },
            Children = { light },
        };
    }

    /// <summary>Changes the height of a window. Its centre stays in place.</summary>
    public static void SetHeight(DisplayObject window, float height) => window.Get<Window>()!.SetHeight(height);

    /// <summary>A smaller panel, with the rest of the screen visible behind a veil.</summary>
    /// <param name="isForm">Whether the player types something. A click beside the pop-up then doesn't close it.</param>
    public static DisplayObject PopUp(Func<string> title, float width, float height, bool isForm = false) =>
        PopUp(title, width, height, out _, isForm);

    /// <param name="window">The window, to which the contents are added.</param>
    public static DisplayObject PopUp(
        Func<string> title, float width, float height, out DisplayObject window, bool isForm = false) =>
        PopUp(title, width, height, out window, out _, isForm);

    /// <param name="caption">Changes the title.</param>
    public static DisplayObject PopUp(
        Func<string> title, float width, float height, out DisplayObject window, out LocalizedText caption, bool isForm = false)
    {
        window = Panel(title, width, height, out caption);
        return PopUp(window, isForm);
    }

    /// <summary>Makes a pop-up from an existing panel.</summary>
    public static DisplayObject PopUp(DisplayObject panel, bool isForm = false)
    {
        var veil = Veil();
        if (!isForm) veil.With(new BackButtonView()).With(new ProtectDoubleClickView());
        return new DisplayObject("Pop-up").With(veil, panel);
    }

    /// <summary>A thin line between groups.</summary>
    public static DisplayObject Divider(float width) =>
        new("Divider") { Components = { new Frame(width, 1.5f) { Color = Palette.Edge } } };

    /// <summary>Darkens what is behind a panel and blocks its clicks.</summary>
    public static DisplayObject Veil() =>
        new("Veil") { Components = { new ScreenFill { Color = Palette.Veil }, new TouchArea() } };
}
