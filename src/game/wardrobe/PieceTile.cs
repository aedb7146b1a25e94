/*
 * Builds a clickable tile, with a picture, a tag of icon and text below it and a cross in the
 * corner, and restyles it in place. Create makes the display tree once; PieceGrid then calls Mark,
 * followed by ShowName or ShowPrice, at each refresh. Mark has to come first, because it stores
 * isWorn, from which ShowTag picks the colours.
 */
using SkiaSharp;
using Zorvanta.Contract.Economy;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Wardrobe;

/// <summary>One piece in a <see cref="PieceGrid"/>.</summary>
sealed class PieceTile(Product piece) : Component
{
    /// <summary>The height of the line below the picture.</summary>
    public const float TagHeight = 26;

    const float Edge = 4, IconSize = 16;

    readonly LocalizedText text = new(() => "");
    readonly Sprite icon = new(Icons.Atlas, "") { Width = IconSize, Height = IconSize };
    DisplayObject cross = null!;
    bool isWorn;

    public Product Piece => piece;

    public PiecePicture Picture { get; } = new(piece.Category.Name, piece.Name);

    /// <summary>
    /// The cast relies on Create passing a Frame to Buttons.Surface and attaching the tile to the
    /// object that this returns.
    /// </summary>
    Frame Ground => (Frame)Object.Widget!;

    public static DisplayObject Create(Product piece, float width, Action chosen)
    {
        var tile = new PieceTile(piece);
        // The tag sits midway between the lower edges of the tile and the picture. For a width of
        // 100, the height is 126 and the tile starts at −63; the picture, 92 high and centred at
        // 13, starts at −33, so tagY is −48.
        float height = width + TagHeight, tagY = (TagHeight + Edge) / 2 - height / 2;
        (tile.Picture.Width, tile.Picture.Height) = (width - 2 * Edge, width - 2 * Edge);
        var label = new Label
        {
            Style = Typography.Caption,
            MaxWidth = width - 2 * Edge - IconSize - 6,
            ShrinkToFit = true,
        };
        tile.cross = new DisplayObject("Cross")
        {
            Components = { new Frame(26, 26, 13) { Color = Palette.Brass, BorderColor = Palette.Ivory } },
            Children = { Icons.Create(Icons.Close, 15, Palette.Ink) },
        };
        return Buttons.Surface(
            new Frame(width, height, Measures.RoundSmall) { BorderWidth = Edge }, chosen,
            new DisplayObject("Picture") { Y = TagHeight / 2, Components = { tile.Picture } },
            new DisplayObject("Tag") { Y = tagY, Components = { label, tile.text } }.With(
                new DisplayObject("Icon") { Components = { tile.icon, new BesideText(label) } }),
            tile.cross.At(width / 2 - 14, height / 2 - 14)).With(tile).With(new ProtectDoubleClickView());
    }

    /// <param name="canTakeOff">Whether a click takes the piece off.</param>
    public void Mark(bool isWorn, bool canTakeOff)
    {
        this.isWorn = isWorn;
        Ground.Color = isWorn ? Palette.Brass : new SKColor(0x60000000);
        Ground.BorderColor = isWorn ? Palette.BrassLight : Palette.Edge;
        cross.IsActive = canTakeOff;
    }

    public void ShowName() => ShowTag("", Palette.Ivory, () => CategoryList.Title(piece.Category.Name));

    public void ShowPrice(PlayerProducts products, SessionPlayer? player)
    {
        // A missing player counts as not VIP.
        bool isForOthers = piece.IsVipProduct && player?.IsVip() != true;
        // && binds before ||, so a premium player gets the tick on every piece, while a bought VIP
        // piece is ticked only as long as the player is VIP.
        if (player?.IsPremium() == true || products.IsBuyed(piece) && !isForOthers)
        {
            ShowTag(Icons.Check, Palette.Green, () => "");
        }
        else if (isForOthers || piece is { IsVipProduct: true, IsFree: true })
        {
            // A VIP also gets here for a free VIP piece not yet owned. A VIP piece with a price
            // shows that price to a VIP.
            ShowTag(Icons.Crown, Palette.BrassLight, () => "VIP");
        }
        else if (piece.IsFree)
        {
            ShowTag(Icons.Check, Palette.Mist, () => Trans.Avatarometer.FREE);
        }
        else
        {
            // Coins equal to the price are enough for the bright colour. Without a player the
            // comparison with null is false, which gives the faint one.
            ShowTag(Icons.Coin, player?.Coins >= piece.SaleCost ? Palette.BrassLight : Palette.Faint,
                () => MyUtils.NumberToPoints(piece.SaleCost));
        }
    }

    void ShowTag(string symbol, SKColor color, Func<string> words)
    {
        icon.Name = symbol;
        // The icon and the text are centred together.
        text.Object.X = symbol.Length > 0 ? IconSize / 2 : 0;
        // The coin stays white even on a worn piece, so only the colour of the text can tell
        // whether the price is within reach.
        icon.Color = symbol == Icons.Coin ? SKColors.White : isWorn ? Palette.Ink : color;
        ((Label)text.Object.Widget!).Color = isWorn ? Palette.Ink : color;
        text.Text = words;
    }
}
