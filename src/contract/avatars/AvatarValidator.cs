using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

public static class AvatarValidator
{
    /// <summary>How many steps the avatar editor moves a component at most, in each direction.</summary>
    public const int MaxOffset = 9;

    /// <summary>Whether a record has all required parts and contains only what the catalogue knows, each category once.</summary>
    public static bool IsComplete(AvatarDto record) =>
        record is { colorSkin: not null, colorHair: not null, components: { } components }
        && record.sex?.sex is SexDto.MAN or SexDto.WOMAN or SexDto.UNDEFINED
        && components.DistinctBy(component => component?.type).Count() == components.Count
        && components.All(component =>
            component is { type: not null }
            && AvatarConfiguration.FindCategory(component.type) != null
            && (string.IsNullOrEmpty(component.id) || AvatarConfiguration.GetComponent(component.type, component.id) != null)
            && Math.Abs(component.offset?.x ?? 0) <= MaxOffset && Math.Abs(component.offset?.y ?? 0) <= MaxOffset);

    /// <summary>Whether the player may wear everything on the avatar.</summary>
    public static bool Validate(AvatarProxy avatar, PlayerProducts products, VipStatusDto status) =>
        avatar.GetComponents().All(component => MayWear(component, products, status));

    /// <summary>Whether the component is free or owned by the player. VIP components also need VIP status.</summary>
    public static bool MayWear(AvatarComponent component, PlayerProducts products, VipStatusDto status) =>
        !component.IsActived || status.IsPremium()
        || products.Catalogue.FindCategory(ProductCatalogue.AVATAR_FAMILY, component.Type)
            ?.FindProduct(component.Id!) is { } product
        && (status.IsEnable() || !product.IsVipProduct)
        && (product.IsFree || products.IsBuyed(product));
}
