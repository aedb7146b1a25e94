using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Collectibles;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The small machine's cards: each holds something that can be bought elsewhere.</summary>
static class RedBonusFaces
{
    public static BonusCardFace Create(RedBonusProduct product) => (product.family, product.category) switch
    {
        (ProductCatalogue.AVATAR_FAMILY, var category) => new(
            Trans.MiniSlots.bonus_title_avatar, Trans.Get($"MiniSlots/{category}_category_title"),
            () => Wear(category, product.name)),
        (ProductCatalogue.COLLECTIBLE_FAMILY, var topic) => new(
            Trans.MiniSlots.bonus_title_collectible, Trans.Get($"MiniSlots/collectible_{topic}"),
            () => Card(product.name)),
        (_, "phrase") => new(
            Trans.MiniSlots.bonus_title_phrase, Trans.Get($"Phrases/{product.name}_title"), () => Icon(Icons.Chat)),
        (_, "secondary_design") => new(
            Trans.MiniSlots.bonus_title_design, TransHelper.TransDesign(product.name),
            () => Picture(TablePictures.ButtPrefix + product.name, 118)),
        _ => new(
            Trans.MiniSlots.bonus_title_design, TransHelper.TransDesign(product.name),
            () => Picture(TablePictures.TablePrefix + product.name, 118)),
    };

    static DisplayObject Icon(string icon) => Icons.Create(icon, 72, Palette.Walnut);

    static DisplayObject Picture(string name, float width) => new("Picture")
    {
        Components = { new Sprite(TablePictures.Atlas, name) { Width = width } },
    };

    static DisplayObject Card(string name)
    {
        float height = BonusCardLayout.Picture.Height, width = height / CardPictures.Shape;
        return new("Picture") { Components = { new Sprite(CardPictures.Atlas, name) { Width = width, Height = height } } };
    }

    static DisplayObject Wear(string category, string id)
    {
        var model = HouseAvatar.Create("Model");
        model.ChangeComponent(new AvatarComponent(category, id));
        return Portraits.Whole(58, model);
    }
}
