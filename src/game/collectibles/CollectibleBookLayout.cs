/*
 * Builds the panel of the card book: the spread with its cover, page turn and corner buttons, the
 * topic tabs to its right and the coins beside the title. The spread and the tabs start empty.
 * CollectibleBookView receives them, together with a function that creates a tab, and fills them.
 * Buttons, tabs and the mouse wheel lead back to methods of that view.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

static class CollectibleBookLayout
{
    /// <summary>
    /// Middle is the centre of the space between the title bar above and the rail below, measured
    /// from the panel's centre: up by half the rail, down by half the title bar.
    /// </summary>
    const float Width = 984, Height = 728, Middle = (Surfaces.Rail - Measures.TitleBar) / 2;
    /// <summary>
    /// The negative BookX moves the book to the left of the centre, which leaves room for the tabs
    /// beyond its right edge.
    /// </summary>
    const float BookX = -66, Cover = 8, CornerButton = 36;

    /// <summary>The colours of the tabs, in the order of the topics. They are repeated if there are more topics.</summary>
    static readonly SKColor[] TabColors =
    [
        new(0xFF3F7DAA), new(0xFFC0513A), new(0xFF4B4690), new(0xFF4E8A48), new(0xFFB5713A),
        new(0xFF2F7F7C), new(0xFFA85C8C), new(0xFF5E4A78), new(0xFFA03A4A), new(0xFF31608C),
    ];

    /// <summary>Buttons that stand on the paper of the book.</summary>
    static readonly ButtonLook CornerLook = new(
        Palette.Ink.WithAlpha(0x18), Palette.Ink.WithAlpha(0x28), SKColors.Transparent, Palette.Ink, Palette.Ink.WithAlpha(0x50));

    public static DisplayObject Build()
    {
        CollectibleBookView view = null!;
        var spread = new DisplayObject("Spread");
        var turn = new PageTurn { Width = SpreadLayout.Width, Height = SpreadLayout.Height };
        var tabs = new DisplayObject("Tabs");
        var previous = Buttons.Icon(Icons.Left, () => view.TurnPage(-1), CornerButton, CornerLook);
        var next = Buttons.Icon(Icons.Right, () => view.TurnPage(1), CornerButton, CornerLook);
        view = new CollectibleBookView
        {
            Spread = spread,
            PageTurn = turn,
            Tabs = tabs,
            CreateTab = (topic, index) =>
                TopicTab.Create(topic, TabColors[index % TabColors.Length], () => view.ShowTopic(topic)),
            PreviousButton = previous,
            NextButton = next,
        };
        var panel = Surfaces.Panel(() => Trans.HomeButtons.COLLECTIBLES, Width, Height).With(view);
        // Unlike the lambdas above, view.Scroll reads the variable at once, so this must stand
        // after the view is created.
        panel.Get<TouchArea>()!.Scrolled = view.Scroll;
        // The previous button uses the mirrored cornerX, so both buttons are centred 30 from the
        // outer edges of the spread and 22 above its lower edge.
        const float cornerX = SpreadLayout.Width / 2 - 30, cornerY = 22 - SpreadLayout.Height / 2;
        return panel.With(
            PlayerCoinsView.Create().At(116 - Width / 2, (Height - Measures.TitleBar) / 2),
            tabs.At(BookX + SpreadLayout.Width / 2 + 62, Middle + SpreadLayout.Height / 2 - 34),
            new DisplayObject("Book")
            {
                X = BookX,
                Y = Middle,
                Components =
                {
                    new Frame(SpreadLayout.Width + 2 * Cover, SpreadLayout.Height + 2 * Cover, Measures.RoundSmall)
                    {
                        Color = Palette.Walnut,
                        BottomColor = Palette.WalnutDark,
                        BorderColor = Palette.Brass.WithAlpha(0x80),
                        ShadowColor = Palette.Shadow,
                        ShadowSize = 20,
                        ShadowDrop = 8,
                    },
                },
                Children =
                {
                    spread,
                    new("Page Turn") { Components = { turn } },
                    previous.At(-cornerX, cornerY),
                    next.At(cornerX, cornerY),
                    LoadingWidgetView.Create(CardPictures.Drawings, 8).At(0, 10 - SpreadLayout.Height / 2),
                },
            });
    }
}
