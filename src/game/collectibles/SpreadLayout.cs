using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Collectibles;

/// <summary>Two pages of the open book, with six cards each.</summary>
static class SpreadLayout
{
    public const float Width = 812, Height = 612;

    public static readonly SKColor Paper = new(0xFFF6EBD2), PaperShade = new(0xFFE8D8B6);

    public const float CardWidth = 172;

    const float PageWidth = Width / 2, CardHeight = CardWidth * CardPictures.Shape, Mat = 4;
    const float FirstRow = 160, RowHeight = 171, HeaderY = 276, HeaderWidth = 366;

    static readonly SKColor FadedInk = Palette.Ink.WithAlpha(0xB0);

    /// <param name="create">Makes the place of a card.</param>
    public static void Fill(
        DisplayObject spread, ProductCategory topic, int page, int owned, Func<Collectible, DisplayObject> create)
    {
        spread.With(Page(-1), Page(1));
        spread.With(Header(topic, page), Progress(topic, owned));
        var cards = CardCollection.PageOf(topic, page);
        for (int i = 0; i < cards.Count; i++)
        {
            // The left page first.
            int side = i < cards.Count / 2 ? -1 : 1, place = i % (cards.Count / 2);
            spread.Add(create(cards[i]))
                .At(side * PageWidth / 2 + (place % 2 - 0.5f) * (CardWidth + 22), FirstRow - place / 2 * RowHeight);
        }
    }

    /// <summary>A card with its name, price and copies, or its print as long as the player lacks it.</summary>
    public static DisplayObject Place(Collectible card, int stock, bool isNew, bool hasCome, Action open)
    {
        const float nameHeight = 28, top = CardHeight / 2 - 16, right = CardWidth / 2 - 6;
        var mat = new DisplayObject("Mat")
        {
            Y = nameHeight / 2,
            Components =
            {
                new Frame(CardWidth + 2 * Mat, CardHeight + 2 * Mat, Measures.Round)
                {
                    Color = stock > 0 ? Palette.Ivory : SKColors.Transparent,
                    ShadowColor = stock > 0 ? new SKColor(0x60000000) : SKColors.Transparent,
                    ShadowSize = 10,
                    ShadowDrop = 3,
                },
            },
            Children = { CardFace.Create(card, CardWidth, stock, hasCome) },
        };
        string price = MyUtils.NumberToPoints(card.SaleCost);
        float priceWidth = 38 + TextLayout.Measure(price, Typography.Caption);
        mat.Add(Pill(price, priceWidth).With(Icons.Create(Icons.Coin, 16).At(14 - priceWidth / 2, 0)))
            .At(right - priceWidth / 2, -top);
        if (stock > 0) mat.Add(CopiesPill(stock, hasCome)).At(right - 20, top);
        if (isNew) mat.Add(NewMark()).At(34 - CardWidth / 2, top);
        return Buttons.Surface(
            new Frame(CardWidth + 12, CardHeight + 12 + nameHeight, Measures.Round) { Color = SKColors.Transparent }, open, mat,
            Texts.Line(() => CardTexts.TitleOf(card), Typography.Caption, stock > 0 ? Palette.Ink : FadedInk, CardWidth + 8)
                .At(0, -CardHeight / 2 - 4));
    }

    static DisplayObject Page(int side)
    {
        var page = new DisplayObject("Page")
        {
            X = side * PageWidth / 2,
            Components = { new Frame(PageWidth, Height, 6) { Color = Paper, BottomColor = PaperShade } },
        };
        // The paper bends down into the spine.
        const float bend = 44;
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

    /// <summary>How many cards of the topic there are, and what all of them together bring.</summary>
    static DisplayObject Progress(ProductCategory topic, int owned)
    {
        const float barWidth = 290;
        int count = topic.Products.Count;
        string coins = MyUtils.NumberToPoints(Collectible.PrizeOf(topic));
        float coinsWidth = 30 + TextLayout.Measure(coins, Typography.Small);
        return new DisplayObject("Progress") { X = PageWidth / 2, Y = HeaderY }.With(
            Texts.Line(
                () => owned == count
                    ? Trans.Collectibles.topic_paid : Trans.Vars(Trans.Collectibles.all_cards, ("count", $"{count}")),
                Typography.Small, Palette.Ink, HeaderWidth - coinsWidth - 10, TextAlign.Left).At(-HeaderWidth / 2, 10),
            Icons.Create(Icons.Coin, 22).At(HeaderWidth / 2 - coinsWidth + 12, 10),
            Texts.Line(() => coins, Typography.Small, Palette.Ink, align: TextAlign.Right).At(HeaderWidth / 2, 10),
            ProgressBar.Create(barWidth, 14, value: owned / (float)count, track: new(0x28000000))
                .At((barWidth - HeaderWidth) / 2, -14),
            Texts.Line(() => $"{owned}/{count}", Typography.Small, Palette.Ink, align: TextAlign.Right).At(HeaderWidth / 2, -14));
    }

    static DisplayObject Pill(string text, float width) => new("Pill")
    {
        Components = { new Frame(width, 24, 12) { Color = new(0xB0101418) } },
        Children = { Texts.Line(() => text, Typography.Caption, Palette.Ivory, align: TextAlign.Right).At(width / 2 - 9, 0) },
    };

    static DisplayObject CopiesPill(int stock, bool hasCome)
    {
        var pill = Pill($"×{stock}", 40);
        return hasCome ? pill.With(new Bounce()) : pill;
    }

    static DisplayObject NewMark() => new("New")
    {
        Components = { new Frame(66, 24, 12) { Color = Palette.Red, BorderColor = Palette.Ivory, BorderWidth = 1.5f } },
        Children = { Texts.Line(() => Trans.Collectibles.new_card, Typography.Caption, Palette.Ivory, 54) },
    };
}
