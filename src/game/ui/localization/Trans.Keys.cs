namespace Zorvanta.Game.Ui;

// Written from assets/texts.tsv by the test AccessorsFollowTheTable.
public static partial class Trans
{
    public static class Buttons
    {
        public static string ACCEPT => Get("Buttons/ACCEPT");
        public static string CANCEL => Get("Buttons/CANCEL");
        public static string CHECKOUT => Get("Buttons/CHECKOUT");
        public static string CLOSE => Get("Buttons/CLOSE");
        public static string CONTINUE => Get("Buttons/CONTINUE");
        public static string CUSTOM_MATCH => Get("Buttons/CUSTOM_MATCH");
        public static string GO_TO_HOME => Get("Buttons/GO_TO_HOME");
        public static string NEW_MATCH => Get("Buttons/NEW_MATCH");
        public static string Next => Get("Buttons/Next");
        public static string NO => Get("Buttons/NO");
        public static string OTHER_OPPONENTS => Get("Buttons/OTHER_OPPONENTS");
        public static string PLAY => Get("Buttons/PLAY");
        public static string PLAY_AGAIN => Get("Buttons/PLAY_AGAIN");
        public static string PLAY_NOW => Get("Buttons/PLAY_NOW");
        public static string Previous => Get("Buttons/Previous");
        public static string SEND => Get("Buttons/SEND");
        public static string SHARE => Get("Buttons/SHARE");
        public static string YES => Get("Buttons/YES");
    }

    public static class Challenge
    {
        public static string CANCEL_CHALLENGE => Get("Challenge/CANCEL_CHALLENGE");
        public static string challenge_cancel_reason_player_invalid_device => Get("Challenge/challenge_cancel_reason_player_invalid_device");
        public static string challenge_cancel_reason_player_is_in_other_game => Get("Challenge/challenge_cancel_reason_player_is_in_other_game");
        public static string challenge_cancel_reason_player_is_offline => Get("Challenge/challenge_cancel_reason_player_is_offline");
        public static string challenge_cancel_reason_player_is_playing => Get("Challenge/challenge_cancel_reason_player_is_playing");
        public static string challenge_cancel_reason_player_validation => Get("Challenge/challenge_cancel_reason_player_validation");
        public static string challenge_cancel_reason_player_validation_venue_le => Get("Challenge/challenge_cancel_reason_player_validation_venue_level");
        public static string challenge_cancel_reason_player_validation_venue_vi => Get("Challenge/challenge_cancel_reason_player_validation_venue_vip");
        public static string challenge_has_been_confirmed => Get("Challenge/challenge_has_been_confirmed");
        public static string challenge_has_been_rejected => Get("Challenge/challenge_has_been_rejected");
        public static string CHALLENGE_PLAYER_ERROR => Get("Challenge/CHALLENGE_PLAYER_ERROR");
        public static string change => Get("Challenge/change");
        public static string CONFIGURE_CHALLENGE => Get("Challenge/CONFIGURE_CHALLENGE");
        public static string CONFIRM_CHALLENGE => Get("Challenge/CONFIRM_CHALLENGE");
        public static string find_players_in_limbo => Get("Challenge/find_players_in_limbo");
        public static string finding_new_user => Get("Challenge/finding_new_user");
        public static string I_can_not_play_now => Get("Challenge/I_can_not_play_now");
        public static string i_want_rematch => Get("Challenge/i_want_rematch");
        public static string invite => Get("Challenge/invite");
        public static string no_players_available => Get("Challenge/no_players_available");
        public static string player_challenge_received => Get("Challenge/player_challenge_received");
        public static string player_rejects_challenge_find_new => Get("Challenge/player_rejects_challenge_find_new");
        public static string random_player => Get("Challenge/random_player");
        public static string REMATCH => Get("Challenge/REMATCH");
        public static string select_online_player => Get("Challenge/select_online_player");
        public static string SELECT_PLAYER => Get("Challenge/SELECT_PLAYER");
        public static string SELECT_VENUE => Get("Challenge/SELECT_VENUE");
        public static string SEND_CHALLENGE => Get("Challenge/SEND_CHALLENGE");
        public static string START_CHALLENGE => Get("Challenge/START_CHALLENGE");
        public static string waiting_player_confirmation => Get("Challenge/waiting_player_confirmation");
        public static string waiting_player_confirmations => Get("Challenge/waiting_player_confirmations");
    }

    public static class Chat
    {
        public static string FRIENDS_REQUIRED_TO_CHAT => Get("Chat/FRIENDS_REQUIRED_TO_CHAT");
        public static string FRIENDS_REQUIRED_TO_CHAT_USER_STARTS => Get("Chat/FRIENDS_REQUIRED_TO_CHAT_USER_STARTS");
        public static string MATCH_CHAT => Get("Chat/MATCH_CHAT");
        public static string match_chat_input_message => Get("Chat/match_chat_input_message");
        public static string match_chat_input_message_when_not_playing_match => Get("Chat/match_chat_input_message_when_not_playing_match");
        public static string NEW_CHAT => Get("Chat/NEW_CHAT");
        public static string NOTIFICATION => Get("Chat/NOTIFICATION");
        public static string only_register_can_chat => Get("Chat/only_register_can_chat");
        public static string private_chat_notification => Get("Chat/private_chat_notification");
        public static string PUBLIC_CHAT => Get("Chat/PUBLIC_CHAT");
        public static string public_chat_input_message => Get("Chat/public_chat_input_message");
        public static string public_chat_input_message_ios => Get("Chat/public_chat_input_message_ios");
        public static string PUBLIC_CHAT_VIP_WARNING => Get("Chat/PUBLIC_CHAT_VIP_WARNING");
        public static string PUBLIC_CHAT_VIP_WARNING_IOS => Get("Chat/PUBLIC_CHAT_VIP_WARNING_IOS");
        public static string remove_chat_confirmation => Get("Chat/remove_chat_confirmation");
        public static string SEARCH_PLAYER => Get("Chat/SEARCH_PLAYER");
        public static string TYPE_HERE => Get("Chat/TYPE_HERE");
    }

    public static class CustomMatch
    {
        public static string Couples => Get("CustomMatch/Couples");
        public static string CUSTOMIZE => Get("CustomMatch/CUSTOMIZE");
        public static string Players_2 => Get("CustomMatch/Players_2");
        public static string Players_3 => Get("CustomMatch/Players_3");
        public static string Players_4 => Get("CustomMatch/Players_4");
    }

    public static class Game
    {
        public static string ACTIVED_AGAIN => Get("Game/ACTIVED_AGAIN");
        public static string cancel_draw => Get("Game/cancel_draw");
        public static string connection_lag_warning_1 => Get("Game/connection_lag_warning_1");
        public static string connection_lag_warning_2 => Get("Game/connection_lag_warning_2");
        public static string connection_lag_warning_3 => Get("Game/connection_lag_warning_3");
        public static string inactivity_detected => Get("Game/inactivity_detected");
        public static string max_draw_proposals_reached => Get("Game/max_draw_proposals_reached");
        public static string player_has_proposed_draw => Get("Game/player_has_proposed_draw");
        public static string propose_draw => Get("Game/propose_draw");
        public static string PROPOSER_DRAW_TITLE => Get("Game/PROPOSER_DRAW_TITLE");
        public static string reject_draw => Get("Game/reject_draw");
        public static string turn_out_propose_draw => Get("Game/turn_out_propose_draw");
        public static string waiting_draw => Get("Game/waiting_draw");
    }

    public static class Game_
    {
        public static string CARAMBOLE_TITLE => Get("Game//CARAMBOLE_TITLE");
        public static string POOL_8_BALL_TITLE => Get("Game//POOL_8_BALL_TITLE");
        public static string POOL_9_BALL_TITLE => Get("Game//POOL_9_BALL_TITLE");
    }

    public static class Games
    {
        public static string CARAMBOLE_TITLE => Get("Games/CARAMBOLE_TITLE");
        public static string POOL_8_BALL_TITLE => Get("Games/POOL_8_BALL_TITLE");
        public static string POOL_9_BALL_TITLE => Get("Games/POOL_9_BALL_TITLE");
    }

    public static class Notifications
    {
        public static string AbandonMatch => Get("Notifications/AbandonMatch");
        public static string AbandonOfflineMatch => Get("Notifications/AbandonOfflineMatch");
        public static string cheat_notification => Get("Notifications/cheat_notification");
        public static string UNDER_MAINTENANCE => Get("Notifications/UNDER_MAINTENANCE");
        public static string under_maintenance_message => Get("Notifications/under_maintenance_message");
    }

    public static class Phrases
    {
        public static string set_0_title => Get("Phrases/set_0_title");
        public static string set_0_1 => Get("Phrases/set_0_1");
        public static string set_0_2 => Get("Phrases/set_0_2");
        public static string set_0_3 => Get("Phrases/set_0_3");
        public static string set_0_4 => Get("Phrases/set_0_4");
        public static string set_0_5 => Get("Phrases/set_0_5");
        public static string set_0_6 => Get("Phrases/set_0_6");
        public static string set_0_7 => Get("Phrases/set_0_7");
        public static string set_1_title => Get("Phrases/set_1_title");
        public static string set_1_1 => Get("Phrases/set_1_1");
        public static string set_1_2 => Get("Phrases/set_1_2");
        public static string set_1_3 => Get("Phrases/set_1_3");
        public static string set_1_4 => Get("Phrases/set_1_4");
        public static string set_1_5 => Get("Phrases/set_1_5");
        public static string set_1_6 => Get("Phrases/set_1_6");
        public static string set_1_7 => Get("Phrases/set_1_7");
        public static string set_2_title => Get("Phrases/set_2_title");
        public static string set_2_1 => Get("Phrases/set_2_1");
        public static string set_2_2 => Get("Phrases/set_2_2");
        public static string set_2_3 => Get("Phrases/set_2_3");
        public static string set_2_4 => Get("Phrases/set_2_4");
        public static string set_2_5 => Get("Phrases/set_2_5");
        public static string set_2_6 => Get("Phrases/set_2_6");
        public static string set_2_7 => Get("Phrases/set_2_7");
        public static string set_3_title => Get("Phrases/set_3_title");
        public static string set_3_1 => Get("Phrases/set_3_1");
        public static string set_3_2 => Get("Phrases/set_3_2");
        public static string set_3_3 => Get("Phrases/set_3_3");
        public static string set_3_4 => Get("Phrases/set_3_4");
        public static string set_3_5 => Get("Phrases/set_3_5");
        public static string set_3_6 => Get("Phrases/set_3_6");
        public static string set_3_7 => Get("Phrases/set_3_7");
        public static string set_4_title => Get("Phrases/set_4_title");
        public static string set_4_1 => Get("Phrases/set_4_1");
        public static string set_4_2 => Get("Phrases/set_4_2");
        public static string set_4_3 => Get("Phrases/set_4_3");
        public static string set_4_4 => Get("Phrases/set_4_4");
        public static string set_4_5 => Get("Phrases/set_4_5");
        public static string set_4_6 => Get("Phrases/set_4_6");
        public static string set_4_7 => Get("Phrases/set_4_7");
        public static string set_5_title => Get("Phrases/set_5_title");
        public static string set_5_1 => Get("Phrases/set_5_1");
        public static string set_5_2 => Get("Phrases/set_5_2");
        public static string set_5_3 => Get("Phrases/set_5_3");
        public static string set_5_4 => Get("Phrases/set_5_4");
        public static string set_5_5 => Get("Phrases/set_5_5");
        public static string set_5_6 => Get("Phrases/set_5_6");
        public static string set_5_7 => Get("Phrases/set_5_7");
        public static string set_6_title => Get("Phrases/set_6_title");
        public static string set_6_1 => Get("Phrases/set_6_1");
        public static string set_6_2 => Get("Phrases/set_6_2");
        public static string set_6_3 => Get("Phrases/set_6_3");
        public static string set_6_4 => Get("Phrases/set_6_4");
        public static string set_6_5 => Get("Phrases/set_6_5");
        public static string set_6_6 => Get("Phrases/set_6_6");
        public static string set_6_7 => Get("Phrases/set_6_7");
        public static string set_7_title => Get("Phrases/set_7_title");
        public static string set_7_1 => Get("Phrases/set_7_1");
        public static string set_7_2 => Get("Phrases/set_7_2");
        public static string set_7_3 => Get("Phrases/set_7_3");
        public static string set_7_4 => Get("Phrases/set_7_4");
        public static string set_7_5 => Get("Phrases/set_7_5");
        public static string set_7_6 => Get("Phrases/set_7_6");
        public static string set_7_7 => Get("Phrases/set_7_7");
        public static string set_8_title => Get("Phrases/set_8_title");
        public static string set_8_1 => Get("Phrases/set_8_1");
        public static string set_8_2 => Get("Phrases/set_8_2");
        public static string set_8_3 => Get("Phrases/set_8_3");
        public static string set_8_4 => Get("Phrases/set_8_4");
        public static string set_8_5 => Get("Phrases/set_8_5");
        public static string set_8_6 => Get("Phrases/set_8_6");
        public static string set_8_7 => Get("Phrases/set_8_7");
        public static string set_9_title => Get("Phrases/set_9_title");
        public static string set_9_1 => Get("Phrases/set_9_1");
        public static string set_9_2 => Get("Phrases/set_9_2");
        public static string set_9_3 => Get("Phrases/set_9_3");
        public static string set_9_4 => Get("Phrases/set_9_4");
        public static string set_9_5 => Get("Phrases/set_9_5");
        public static string set_9_6 => Get("Phrases/set_9_6");
        public static string set_9_7 => Get("Phrases/set_9_7");
    }

    public static class Ranking
    {
        public static string country => Get("Ranking/country");
        public static string FILTER_COUNTRY => Get("Ranking/FILTER_COUNTRY");
        public static string FILTER_FRIENDS => Get("Ranking/FILTER_FRIENDS");
        public static string FILTER_GENERAL => Get("Ranking/FILTER_GENERAL");
        public static string FILTER_ME => Get("Ranking/FILTER_ME");
        public static string FILTER_MONTHLY => Get("Ranking/FILTER_MONTHLY");
        public static string FILTER_TOP => Get("Ranking/FILTER_TOP");
        public static string Level => Get("Ranking/Level");
        public static string Points => Get("Ranking/Points");
        public static string Position => Get("Ranking/Position");
        public static string RANKING_COUNTRY => Get("Ranking/RANKING_COUNTRY");
        public static string RANKING_FRIENDS => Get("Ranking/RANKING_FRIENDS");
        public static string RANKING_GENERAL => Get("Ranking/RANKING_GENERAL");
        public static string RANKING_MONTH => Get("Ranking/RANKING_MONTH");
        public static string User => Get("Ranking/User");
    }

    public static class Reconnection
    {
        public static string application_on_background_on_mobile => Get("Reconnection/application_on_background_on_mobile");
        public static string application_on_background_on_Webgl => Get("Reconnection/application_on_background_on_Webgl");
        public static string CONNECTION_FAIL => Get("Reconnection/CONNECTION_FAIL");
        public static string CONNECTION_LOST => Get("Reconnection/CONNECTION_LOST");
        public static string disconnection_invalid_match => Get("Reconnection/disconnection_invalid_match");
        public static string disconnexion_error_game => Get("Reconnection/disconnexion_error_game");
        public static string HELP => Get("Reconnection/HELP");
        public static string logged_in_other_device => Get("Reconnection/logged_in_other_device");
        public static string login_new_user => Get("Reconnection/login_new_user");
        public static string RECONNECT => Get("Reconnection/RECONNECT");
    }

    public static class UpgradeApp
    {
        public static string UPGRADE => Get("UpgradeApp/UPGRADE");
        public static string UPGRADE_UP => Get("UpgradeApp/UPGRADE_UP");
        public static string upgrade_up_mobile => Get("UpgradeApp/upgrade_up_mobile");
        public static string upgrade_up_web => Get("UpgradeApp/upgrade_up_web");
    }

    public static class UserProfile
    {
        public static string ACHIEVEMENTS => Get("UserProfile/ACHIEVEMENTS");
        public static string ADD_AS_FRIEND => Get("UserProfile/ADD_AS_FRIEND");
        public static string REMOVE_AS_FRIEND => Get("UserProfile/REMOVE_AS_FRIEND");
        public static string BLOCK => Get("UserProfile/BLOCK");
        public static string UNBLOCK => Get("UserProfile/UNBLOCK");
        public static string BLOCKED_PLAYERS => Get("UserProfile/BLOCKED PLAYERS");
        public static string CANCEL => Get("UserProfile/CANCEL");
        public static string CHALLENGE => Get("UserProfile/CHALLENGE");
        public static string CHAT => Get("UserProfile/CHAT");
        public static string CURRENTLY_OFFLINE => Get("UserProfile/CURRENTLY_OFFLINE");
        public static string CURRENTLY_ONLINE => Get("UserProfile/CURRENTLY_ONLINE");
        public static string CUSTOM_CHALLENGE => Get("UserProfile/CUSTOM_CHALLENGE");
        public static string DENOUNCE => Get("UserProfile/DENOUNCE");
        public static string denounce_title => Get("UserProfile/denounce_title");
        public static string DoubleClickToProfile => Get("UserProfile/DoubleClickToProfile");
        public static string FRIENDS => Get("UserProfile/FRIENDS");
        public static string Game => Get("UserProfile/Game");
        public static string GENERAL => Get("UserProfile/GENERAL");
        public static string january => Get("UserProfile/january");
        public static string february => Get("UserProfile/february");
        public static string march => Get("UserProfile/march");
        public static string april => Get("UserProfile/april");
        public static string may => Get("UserProfile/may");
        public static string june => Get("UserProfile/june");
        public static string july => Get("UserProfile/july");
        public static string august => Get("UserProfile/august");
        public static string september => Get("UserProfile/september");
        public static string october => Get("UserProfile/october");
        public static string november => Get("UserProfile/november");
        public static string december => Get("UserProfile/december");
        public static string max_blocked_reach => Get("UserProfile/max_blocked_reach");
        public static string max_blocked_reach_toast => Get("UserProfile/max_blocked_reach_toast");
        public static string max_friends_reached => Get("UserProfile/max_friends_reached");
        public static string max_friends_reached_toast => Get("UserProfile/max_friends_reached_toast");
        public static string Medal => Get("UserProfile/Medal");
        public static string Month => Get("UserProfile/Month");
        public static string MONTHLY => Get("UserProfile/MONTHLY");
        public static string monthly_medals => Get("UserProfile/monthly_medals");
        public static string RANKINGS => Get("UserProfile/RANKINGS");
        public static string reason_placeholder => Get("UserProfile/reason_placeholder");
        public static string ScrollToSee => Get("UserProfile/ScrollToSee");
        public static string SEE_BLOCKED_USERS => Get("UserProfile/SEE_BLOCKED_USERS");
        public static string SEE_MATCHES => Get("UserProfile/SEE_MATCHES");
        public static string SEE_PROFILE => Get("UserProfile/SEE_PROFILE");
        public static string SEND => Get("UserProfile/SEND");
        public static string UPGRADE_TO_PREMIUM => Get("UserProfile/UPGRADE_TO_PREMIUM");
        public static string UPGRADE_TO_VIP => Get("UserProfile/UPGRADE_TO_VIP");
        public static string Year => Get("UserProfile/Year");
    }

    public static class Winner
    {
        public static string COINS_WINNED => Get("Winner/COINS_WINNED");
        public static string DRAW => Get("Winner/DRAW");
        public static string LEVEL_UP => Get("Winner/LEVEL_UP");
        public static string MATCH_SUMMARY_TITLE => Get("Winner/MATCH_SUMMARY_TITLE");
        public static string POSITION_2 => Get("Winner/POSITION_2");
        public static string POSITION_3 => Get("Winner/POSITION_3");
        public static string POSITION_4 => Get("Winner/POSITION_4");
        public static string venue_unblocked => Get("Winner/venue_unblocked");
        public static string YOU_LOSE => Get("Winner/YOU_LOSE");
        public static string YOU_WON => Get("Winner/YOU_WON");
    }

    public static class Words
    {
        public static string BetDots => Get("Words/BetDots");
        public static string LOADING => Get("Words/LOADING");
        public static string online => Get("Words/online");
        public static string PointsDots => Get("Words/PointsDots");
    }
}
