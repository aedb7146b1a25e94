namespace Zorvanta.Contract.Players;

public static class GiftType
{
    public const string MINISLOTS_FREE_SPIN = "minislots_free_spin";

    /// <summary>The level at which a player gets the free spins.</summary>
    public const int MINISLOTS_FREE_SPIN_LEVEL = 3;

    public const string FACEBOOK_INVITE_APP_10_FRIENDS = "facebook_invite_10";
    public const string FACEBOOK_INVITE_APP_50_FRIENDS = "facebook_invite_50";

    /// <summary>The gifts for invited friends, the smallest first.</summary>
    public static readonly IReadOnlyList<InvitationAward> InvitationAwards =
        [new(FACEBOOK_INVITE_APP_10_FRIENDS, 10, 500), new(FACEBOOK_INVITE_APP_50_FRIENDS, 50, 1500)];

    /// <summary>The coins in a gift.</summary>
    public static int CoinsIn(string gift) => InvitationAwards.FirstOrDefault(award => award.Gift == gift)?.Coins ?? 0;
}
