/*
 * Gives the names that are meant for AnalyticsManager.SendEvent, which accepts a plain string and
 * logs it unchecked, so a misspelled literal would go unnoticed.
 */
namespace Zorvanta.Game.Economy;

/// <summary>The names of the events for <see cref="AnalyticsManager"/>.</summary>
public static class AnalyticsEvents
{
    public const string USER_REQUEST_GENERAL_RANKING = "user_request_general_ranking";
    public const string USER_REQUEST_MONTHLY_RANKING = "user_request_monthly_ranking";
    public const string USER_REQUEST_COUNTRY_RANKING = "user_request_country_ranking";
    public const string USER_REQUEST_FRIENDS_RANKING = "user_request_friends_ranking";
    public const string USER_REQUEST_ONLINE_USERS = "user_request_online_users";
    /// <summary>
    /// The way in is part of the name and not of the event data, so another way needs a constant of
    /// its own.
    /// </summary>
    public const string USER_GO_TO_LIMBO_BY_PLAY_NOW = "user_go_to_limbo_by_play_now";
    public const string USER_GO_TO_LIMBO_BY_CUSTOM_MATCH = "user_go_to_limbo_by_custom_match";
    public const string USER_EXIT_LIMBO = "user_exit_limbo";
    /// <summary>
    /// The same goes for what an online match was started from.
    /// </summary>
    public const string USER_START_ONLINE_MATCH_FROM_LIMBO = "user_start_online_match_from_limbo";
    public const string USER_START_ONLINE_MATCH_FROM_REMATCH = "user_start_online_match_from_rematch";
    public const string USER_START_ONLINE_MATCH_FROM_CHALLENGE = "user_start_online_match_from_challenge";
    public const string USER_START_OFFLINE_MATCH = "user_start_offline_match";
}
