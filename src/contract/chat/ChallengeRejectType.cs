namespace Zorvanta.Contract.Chat;

/// <summary>Why a challenge failed. Each reason has a text "Challenge/…", in which %name% is the other player.</summary>
public static class ChallengeRejectType
{
    public const string PLAYER_REJECT = "challenge_has_been_rejected";
    public const string PLAYER_IS_PLAYING = "challenge_cancel_reason_player_is_playing";
    public const string PLAYER_IS_OFFLINE = "challenge_cancel_reason_player_is_offline";
    public const string PLAYER_IS_OTHER_GAME = "challenge_cancel_reason_player_is_in_other_game";
    public const string VALIDATION_VENUE_VIP = "challenge_cancel_reason_player_validation_venue_vip";
    public const string VALIDATION_VENUE_LEVEL = "challenge_cancel_reason_player_validation_venue_level";
    public const string VALIDATION_VENUE_COINS = "challenge_cancel_reason_player_validation_venue_coins";

    /// <summary>The player who receives this reason may not play in the venue.</summary>
    public const string VALIDATION_MYSELF = "challenge_cancel_reason_validation_myself";
    public const string GENERIC = "challenge_cancel_reason_player_validation";
    public const string INVALID_DEVICE = "challenge_cancel_reason_player_invalid_device";
    public const string WITHDRAWN = "challenge_withdrawn";
    public const string EXPIRED = "challenge_expired";
}
