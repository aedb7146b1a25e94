/*
 * Lays out an open spread around its centre: x is 0 at the spine and negative on the left page,
 * and y grows upwards. Fill puts down the pages, the header and the count, then asks its create
 * callback for each card and only positions what comes back. Place and ClosedPlace build what such
 * a callback can return. They have the same outer size, so either fits the grid.
 */
using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>Builds two pages of the open book, with six cards each.</summary>
static class SpreadLayout
{
    public const float Width = 812, Height = 612;

    /// <summary>
    /// TopicTab gives the selected tab these two colours as well, so that it looks joined to the
    /// page.
    /// </summary>
    public static readonly SKColor Paper = new(0xFFF6EBD2), PaperShade = new(0xFFE8D8B6);

    public const float CardWidth = 162;

    /// <summary>
    /// Mat is counted twice in the width of a place but once in PlaceHeight, because the strip with
    /// the name takes the lower edge.
    /// </summary>
    const float PageWidth = Width / 2, CardHeight = CardWidth * CardPictures.Shape, Mat = 5;
    const float NameHeight = 22, PriceDrop = 17, PlaceHeight = Mat + CardHeight + NameHeight;
    const float FirstRow = 166, RowHeight = 178, HeaderY = 276, HeaderWidth = 366;

    static readonly SKColor FadedInk = Palette.Ink.WithAlpha(0xB0);

    /// <param name="create">Creates the place of a card.</param>
    public static void Fill(
        DisplayObject spread, ProductCategory topic, int page, int owned, Func<Collectible, DisplayObject> create)
    {
        spread.With(Page(-1), Page(1));
        spread.With(Header(topic, page), Count(topic, owned));
        // PageOf has to return an even number of cards, because the halves become the two pages.
        // An empty list leaves both pages without cards.
        var cards = CardCollection.PageOf(topic, page);
        for (int i = 0; i < cards.Count; i++)
        {
            // The left page is filled first.
            int side = i < cards.Count / 2 ? -1 : 1, place = i % (cards.Count / 2);
            // Two columns, filled row by row; place / 2 is an integer division and gives the row.
            // Of 12 cards, index 9 has side 1 and place 3, so x is 203 + 0.5 * 189 = 297.5 and y
            // is 166 - 178 = -12.
            spread.Add(create(cards[i]))
                .At(side * PageWidth / 2 + (place % 2 - 0.5f) * (CardWidth + 27), FirstRow - place / 2 * RowHeight);
        }
        Texts.SetAlike([.. spread.Children]);
    }

    /// <summary>
    /// Builds a card with its name below. If the player doesn't own it, it shows the empty place and the price.
    /// </summary>
    public static DisplayObject Place(Collectible card, int stock, bool isNew, bool hasCome, Action open)
    {
        // Both are offsets from the centre of the place. The card's centre ends up at 8.5 whatever
        // its height, since (5 + 22) / 2 - 5 = 8.5.
        const float top = PlaceHeight / 2 - Mat - CardHeight / 2, caption = NameHeight / 2 - PlaceHeight / 2;
        bool isOwned = stock > 0;
        string price = MyUtils.NumberToPoints(card.SaleCost);
        const float coin = 15;
        // Centres coin, gap and price as one group: a price 31 wide makes 50 in all, so the group
        // starts at -25 and the text at -6.
        float priceLeft = -(coin + 4 + TextLayout.Measure(price, Typography.Caption)) / 2;
        var place = Buttons.Surface(
            new Frame(CardWidth + 2 * Mat, PlaceHeight, Measures.RoundSmall)
            {
                Color = isOwned ? Palette.Ivory : SKColors.Transparent,
                ShadowColor = isOwned ? new SKColor(0x60000000) : SKColors.Transparent,
                ShadowSize = 10,
                ShadowDrop = 3,
            },
            open,
            CardFace.Create(card, CardWidth, stock, hasCome).At(0, top),
            Texts.Line(() => CardTexts.TitleOf(card), Typography.Caption, isOwned ? Palette.Ink : FadedInk, CardWidth)
                .At(0, caption));
        if (!isOwned)
        {
            // The price is centred 6 below the lower edge of the place, so RowHeight has to leave
            // room for it.
            place.With(
                Icons.Create(Icons.Coin, coin).At(priceLeft + coin / 2, caption - PriceDrop),
                Texts.Line(() => price, Typography.Caption, Palette.Ink, align: TextAlign.Left)
                    .At(priceLeft + coin + 4, caption - PriceDrop));
        }
        // The marks are on the edge, so that they don't cover the drawing.
        if (stock > 1) place.Add(CopiesMark(stock, hasCome)).At(CardWidth / 2 - 8, PlaceHeight / 2 - 2);
        if (isNew) place.Add(NewMark()).At(26 - CardWidth / 2, PlaceHeight / 2 - 2);
        return place;
    }

    /// <summary>Builds the place of a card that the player doesn't own, in a topic that isn't open yet.</summary>
    public static DisplayObject ClosedPlace(Action explain) => Buttons.Surface(
        new Frame(CardWidth + 2 * Mat, PlaceHeight, Measures.RoundSmall) { Color = SKColors.Transparent },
        explain,
        new DisplayObject("Closed")
        {
            Y = PlaceHeight / 2 - Mat - CardHeight / 2,
            Components = { new Frame(CardWidth, CardHeight, Measures.RoundSmall) { Color = CardPictures.EmptyPlace } },
            Children = { Icons.Create(Icons.Lock, 34, FadedInk) },
        });

    static DisplayObject Page(int side)
    {
        var page = new DisplayObject("Page")
        {
            X = side * PageWidth / 2,
            Components = { new Frame(PageWidth, Height, 6) { Color = Paper, BottomColor = PaperShade } },
        };
        // The shadow where the paper bends towards the spine.
        const float bend = 44;
        // A strip 44 wide along the spine. The frame is built lying down, 612 long, and turned
        // upright; the sign of the rotation puts the darker edge at the spine on either page.
        return page.With(new DisplayObject("Shade")
        {
            X = side * (bend - PageWidth) / 2,
            Rotation = side * 90,
            Components = { new Frame(Height, bend) { Color = new(0x70402810), BottomColor = new(0x00402810) } },
        });
    }

    static DisplayObject Header(ProductCategory topic, int page) => Texts.Line(
        () => $"{CardTexts.TitleOf(topic)} ({page + 1}/{CardCollection.CountPages(topic)})",
        Typography.Title, Palette.Ink, HeaderWidth, TextAlign.Left).At(20 - PageWidth, HeaderY);

    static DisplayObject Count(ProductCategory topic, int owned) => Texts.Line(
        () => Trans.Vars(Trans.Collectibles.you_have, ("count", $"{owned}/{topic.Products.Count}")),
        Typography.Body, Palette.Ink, HeaderWidth, TextAlign.Right).At(PageWidth - 20, HeaderY);

    static DisplayObject CopiesMark(int stock, bool hasCome)
    {
        string copies = MyUtils.NumberToTimes(stock);
        var mark = new DisplayObject("Copies")
        {
            Components =
            {
                new Frame(Math.Max(34, 16 + TextLayout.Measure(copies, Typography.Caption)), 24, 12)
                {
                    Color = Palette.BrassLight,
                    BottomColor = Palette.Brass,
                    BorderColor = Palette.Ivory,
                    BorderWidth = 1.5f,
                },
            },
            Children = { Texts.Line(() => copies, Typography.Caption, Palette.Ink) },
        };
        return hasCome ? mark.With(new Bounce()) : mark;
    }

    static DisplayObject NewMark()
    {
        var text = Texts.Create(() => Trans.Collectibles.new_card, Typography.Caption, Palette.Ivory);
        // The label is created first because its width sets the size of the mark: a text of up to
        // 50 keeps the minimum of 66, and one of 60 gives 76.
        float width = Math.Max(66, 16 + text.Get<Label>()!.Width);
        return new DisplayObject("New")
        {
            Components = { new Frame(width, 24, 12) { Color = Palette.Red, BorderColor = Palette.Ivory, BorderWidth = 1.5f } },
            Children = { text },
        };
    }
}
