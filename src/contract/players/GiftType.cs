namespace Zorvanta.Contract.Players;

public static class GiftType
{
    public const string MINISLOTS_FREE_SPIN = "minislots_free_spin";

    /// <summary>The level at which a player gets the free spins.</summary>
    public const int MINISLOTS_FREE_SPIN_LEVEL = 3;

    public const string FACEBOOK_INVITE_APP_10_FRIENDS = "facebook_invite_10";
    public const string FACEBOOK_INVITE_APP_50_FRIENDS = "facebook_invite_50";

    /// <summary>The coins in a gift.</summary>
    public static int CoinsIn(string gift) => gift switch
    {
        FACEBOOK_INVITE_APP_10_FRIENDS => 500,
        FACEBOOK_INVITE_APP_50_FRIENDS => 1500,
        _ => 0,
    };
}
