/*
 * Turns a product of the red bonus into a card face: a title, a description and a function that
 * builds the picture. Create is the entry point, used for the won product and for the lost ones.
 * It lets Describe choose the texts and the picture by family and category, then puts the texts in
 * capitals. Pictures come from an atlas, an icon or, for avatar pieces, a painting of the player's
 * avatar.
 */
using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;

namespace Zorvanta.Game.Slots;

/// <summary>Creates the faces of the cards of the red bonus. Each card holds a product that can also be bought.</summary>
static class RedBonusFaces
{
    const float Width = 116;

    /// <param name="avatar">The player's avatar, which is shown wearing the product.</param>
    public static BonusCardFace Create(RedBonusProduct product, AvatarProxy avatar)
    {
        var (title, description, createPicture) = Describe(product, avatar);
        // The invariant culture keeps the capitals independent of the device's language; Turkish
        // rules, for example, would turn "i" into a dotted capital.
        return new(title.ToUpperInvariant(), description.ToUpperInvariant(), createPicture);
    }

    /// <summary>
    /// The first matching arm wins, so the two families are tested before the categories. A product
    /// that matches no earlier arm is shown as a table design, so a new kind of product needs its
    /// own arm above the last one.
    /// </summary>
    static BonusCardFace Describe(RedBonusProduct product, AvatarProxy avatar) => (product.family, product.category) switch
    {
        (ProductCatalogue.AVATAR_FAMILY, var category) => new(
            Trans.MiniSlots.bonus_title_avatar, Trans.Get($"MiniSlots/{category}_category_title"),
            () => Wear(avatar, category, product.name)),
        (ProductCatalogue.COLLECTIBLE_FAMILY, var topic) => new(
            Trans.MiniSlots.bonus_title_collectible, Trans.Get($"MiniSlots/collectible_{topic}"),
            () => Picture(CardPictures.Atlas, product.name, CardPictures.Shape)),
        (_, "phrase") => new(
            Trans.MiniSlots.bonus_title_phrase, Trans.Get($"Phrases/{product.name}_title"),
            () => Icons.Create(Icons.Chat, 72, Palette.Walnut)),
        (_, "secondary_design") => new(
            Trans.MiniSlots.bonus_title_design, TransHelper.TransDesign(product.name),
            () => Picture(
                TablePictures.Atlas, TablePictures.ButtPrefix + product.name, 2 * CuePainter.Thickness / CuePainter.Length)),
        _ => new(
            Trans.MiniSlots.bonus_title_design, TransHelper.TransDesign(product.name),
            () => Picture(
                TablePictures.Atlas, TablePictures.TablePrefix + product.name, TableShape.Outer.Height / TableShape.Outer.Width)),
    };

    /// <param name="shape">The height divided by the width.</param>
    static DisplayObject Picture(string atlas, string name, float shape) =>
        new DisplayObject("Picture").With(new Sprite(atlas, name) { Width = Width, Height = Width * shape });

    static DisplayObject Wear(AvatarProxy avatar, string category, string id)
    {
        const float size = 92;
        var view = PieceView.Of(category, id);
        var dressed = view.Try(avatar, category, id);
        var picture = new Picture(size, size, canvas =>
        {
            canvas.ClipRoundRect(new SKRoundRect(new SKRect(0, 0, size, size), Measures.RoundSmall), antialias: true);
            // The avatar is painted at the pixel size of the canvas to stay sharp: at a scale of
            // 2, the 92 units need 184 pixels. The image is drawn back into 92 units and then
            // disposed.
            using var painting = view.Paint(dressed, (int)(size * canvas.TotalMatrix.ScaleX));
            canvas.DrawImage(painting, new SKRect(0, 0, size, size), new SKSamplingOptions(SKFilterMode.Linear));
        });
        return new DisplayObject("Picture").With(new Sprite { Picture = picture });
    }
}
