using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

public static class AvatarValidator
{
    /// <summary>As far as the editor moves a component in each direction.</summary>
    public const int MaxOffset = 9;

    /// <summary>
    /// Whether a record has all that every record must have, and names only what the catalogue knows, each category once.
    /// </summary>
    public static bool IsComplete(AvatarDto record) =>
        record is { colorSkin: not null, colorHair: not null, components: { } components }
        && record.sex?.sex is SexDto.MAN or SexDto.WOMAN or SexDto.UNDEFINED
        && components.DistinctBy(component => component?.type).Count() == components.Count
        && components.All(component =>
            component is { type: not null }
            && AvatarConfiguration.FindCategory(component.type) != null
            && (string.IsNullOrEmpty(component.id) || AvatarConfiguration.GetComponent(component.type, component.id) != null)
            && Math.Abs(component.offset?.x ?? 0) <= MaxOffset && Math.Abs(component.offset?.y ?? 0) <= MaxOffset);

    /// <summary>Whether a player may wear it all.</summary>
    public static bool Validate(AvatarProxy avatar, PlayerProducts products, VipStatusDto status) =>
        avatar.GetComponents().All(component => MayWear(component, products, status));

    /// <summary>Whether a thing is free or his own, and what is for VIPs is on a VIP.</summary>
    public static bool MayWear(AvatarComponent component, PlayerProducts products, VipStatusDto status) =>
        !component.IsActived || status.IsPremium()
        || products.Catalogue.FindCategory(ProductCatalogue.AVATAR_FAMILY, component.Type)
            ?.FindProduct(component.Id!) is { } product
        && (status.IsEnable() || !product.IsVipProduct)
        && (product.IsFree || products.IsBuyed(product));
}
