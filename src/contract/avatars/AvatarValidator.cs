using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;

namespace Zorvanta.Contract.Avatars;

public static class AvatarValidator
{
    /// <summary>Whether a player may wear all that the avatar wears: he owns it or it is free, and only VIPs wear what is for them.</summary>
    public static bool Validate(AvatarProxy avatar, PlayerProducts products, VipStatusDto status) =>
        status.IsPremium() || avatar.GetComponents().Where(component => component.IsActived).All(component =>
            products.Catalogue.FindCategory(ProductCatalogue.AVATAR_FAMILY, component.Type)?.FindProduct(component.Id!) is { } product
            && (status.IsEnable() || !product.IsVipProduct)
            && (product.IsFree || products.IsBuyed(product)));
}
