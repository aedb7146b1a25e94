namespace Zorvanta.Contract.Avatars;

public static class AvatarValidator
{
    /// <summary>Whether a player may wear all that the avatar wears: it is free or bought, and what is for VIPs is on a VIP.</summary>
    /// <param name="isPremium">Premium players may wear anything.</param>
    public static bool Validate(AvatarProxy avatar, bool isVip, bool isPremium, Func<AvatarProduct, bool> isBuyed) =>
        isPremium || avatar.GetComponents().All(component =>
            !component.IsActived
            || AvatarConfiguration.GetComponent(component.Type, component.Id) is { } product
                && (isVip || !product.IsVipProduct)
                && (product.IsFree || isBuyed(product)));
}
