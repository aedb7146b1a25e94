/*
 * Gives texts named properties, so that a misspelled name fails to compile, which a misspelled key
 * string would not. A nested class stands for the part of the key before the last slash, and its
 * properties pass the whole key to Get of the enclosing class on each read, so nothing is stored
 * here. Names follow the keys, but characters that C# doesn't allow in a name become underscores,
 * and two very long names are cut. Code that builds a key at run time, such as MyUtils.DateToText,
 * calls Get directly and depends on the same keys.
 */
namespace Zorvanta.Game.Ui;

// Written from assets/texts.tsv by the test AccessorsFollowTheTable.
public static partial class Trans
{
    /// <summary>
    /// The category titles follow one pattern, the category and then _category_title, so the key
    /// can also be built: "hair" gives "Avatarometer/hair_category_title". MiniSlots has the same
    /// pattern under its own group, and a new category needs a row for each group that is to show
    /// it.
    /// </summary>
    public static class Avatarometer
    {
        public static string avatar_save_success => Get("Avatarometer/avatar_save_success");
        /// <summary>
        /// The one category here that MiniSlots lacks. The other 21 appear in both groups under the
        /// same names, so code that goes through the categories for both has to leave this one out
        /// for MiniSlots.
        /// </summary>
        public static string background_category_title => Get("Avatarometer/background_category_title");
        public static string baseclothes_category_title => Get("Avatarometer/baseclothes_category_title");
        public static string beard_category_title => Get("Avatarometer/beard_category_title");
        public static string body_category_title => Get("Avatarometer/body_category_title");
        public static string cheekbones_category_title => Get("Avatarometer/cheekbones_category_title");
        /// <summary>
        /// Some categories begin alike: ears and earrings, eyes and eyebrows, head and headpiece.
        /// Compare whole names, since a search by the beginning "ear" finds two of them.
        /// </summary>
        public static string earrings_category_title => Get("Avatarometer/earrings_category_title");
        public static string ears_category_title => Get("Avatarometer/ears_category_title");
        public static string eyebrows_category_title => Get("Avatarometer/eyebrows_category_title");
        public static string eyefeature_category_title => Get("Avatarometer/eyefeature_category_title");
        public static string eyes_category_title => Get("Avatarometer/eyes_category_title");
        public static string forehead_category_title => Get("Avatarometer/forehead_category_title");
        public static string glasses_category_title => Get("Avatarometer/glasses_category_title");
        public static string hair_category_title => Get("Avatarometer/hair_category_title");
        public static string head_category_title => Get("Avatarometer/head_category_title");
        public static string headpiece_category_title => Get("Avatarometer/headpiece_category_title");
        public static string misc_category_title => Get("Avatarometer/misc_category_title");
        public static string moustache_category_title => Get("Avatarometer/moustache_category_title");
        public static string mouth_category_title => Get("Avatarometer/mouth_category_title");
        public static string mouthfeature_category_title => Get("Avatarometer/mouthfeature_category_title");
        public static string neckpiece_category_title => Get("Avatarometer/neckpiece_category_title");
        public static string nose_category_title => Get("Avatarometer/nose_category_title");
        public static string topclothes_category_title => Get("Avatarometer/topclothes_category_title");
        /// <summary>
        /// From here names in capitals and in lower case are mixed. The case is that of the key, so
        /// changing it in the name alone breaks the match between the two.
        /// </summary>
        public static string CHANGE_COLOR => Get("Avatarometer/CHANGE_COLOR");
        /// <summary>
        /// Buttons.CHECKOUT has the same name and another key. Rewording one of them leaves the
        /// other as it is.
        /// </summary>
        public static string CHECKOUT => Get("Avatarometer/CHECKOUT");
        public static string DOWNLOAD => Get("Avatarometer/DOWNLOAD");
        public static string ErrorOnSavingImage => Get("Avatarometer/ErrorOnSavingImage");
        public static string exit_notification_message => Get("Avatarometer/exit_notification_message");
        public static string FREE => Get("Avatarometer/FREE");
        public static string ImageOnBrowser => Get("Avatarometer/ImageOnBrowser");
        public static string ImageSaved => Get("Avatarometer/ImageSaved");
        public static string MY_CLOSET => Get("Avatarometer/MY_CLOSET");
        public static string ORDER_RESUME => Get("Avatarometer/ORDER_RESUME");
        public static string RESTORE => Get("Avatarometer/RESTORE");
        public static string SAVE_AVATAR => Get("Avatarometer/SAVE_AVATAR");
        public static string SavingImage => Get("Avatarometer/SavingImage");
        /// <summary>
        /// Also the beginning of SELECTED_ITEMS_TITLE below. Replace it by whole word when
        /// renaming, or the longer name changes too.
        /// </summary>
        public static string SELECTED_ITEMS => Get("Avatarometer/SELECTED_ITEMS");
        public static string SELECTED_ITEMS_TITLE => Get("Avatarometer/SELECTED_ITEMS_TITLE");
        public static string SHARE => Get("Avatarometer/SHARE");
        public static string TOTAL => Get("Avatarometer/TOTAL");
        public static string VIEW_CART => Get("Avatarometer/VIEW_CART");
        public static string vip_subscription_alert => Get("Avatarometer/vip_subscription_alert");
        public static string YOUR_CHIPS => Get("Avatarometer/YOUR_CHIPS");
    }

    /// <summary>
    /// Inside Trans the bare name Buttons means this group of texts. Elsewhere in the namespace
    /// Buttons is the class that makes controls, so callers need the prefix for the texts.
    /// PanelStackView uses both: Trans.Buttons.CUSTOM_MATCH is a text and Buttons.Secondary makes a
    /// button.
    /// </summary>
    public static class Buttons
    {
        public static string ACCEPT => Get("Buttons/ACCEPT");
        public static string CANCEL => Get("Buttons/CANCEL");
        public static string CHECKOUT => Get("Buttons/CHECKOUT");
        public static string CLOSE => Get("Buttons/CLOSE");
        public static string CONTINUE => Get("Buttons/CONTINUE");
        /// <summary>
        /// PanelStackView hands this to its panel as a function and not as a string. The panel can
        /// then read the text again, for example after a change of language, which a string taken
        /// once would not allow.
        /// </summary>
        public static string CUSTOM_MATCH => Get("Buttons/CUSTOM_MATCH");
        public static string GO_TO_HOME => Get("Buttons/GO_TO_HOME");
        public static string NEW_MATCH => Get("Buttons/NEW_MATCH");
        /// <summary>
        /// Next and Previous are the only names of this group that aren't all capitals. The
        /// property returns what the table holds and doesn't change the case of the text.
        /// </summary>
        public static string Next => Get("Buttons/Next");
        /// <summary>
        /// Countries has a NO as well. The class in front keeps them apart; with using static for
        /// both classes the bare name would be ambiguous.
        /// </summary>
        public static string NO => Get("Buttons/NO");
        public static string OTHER_OPPONENTS => Get("Buttons/OTHER_OPPONENTS");
        /// <summary>
        /// PLAY exists here and in HomeButtons, and PLAY_AGAIN here and in Labels, each with two
        /// keys. Take the group that fits the screen, since the texts can be worded and translated
        /// separately.
        /// </summary>
        public static string PLAY => Get("Buttons/PLAY");
        public static string PLAY_AGAIN => Get("Buttons/PLAY_AGAIN");
        public static string PLAY_NOW => Get("Buttons/PLAY_NOW");
        public static string Previous => Get("Buttons/Previous");
        public static string SEND => Get("Buttons/SEND");
        public static string SHARE => Get("Buttons/SHARE");
        public static string YES => Get("Buttons/YES");
    }

    /// <summary>
    /// The reasons for a cancelled challenge share the beginning challenge_cancel_reason_, followed
    /// by the case. Code that has the case as a string can build the key for Get, but must take the
    /// spelling from the key and not from the property, since two of these names are shorter than
    /// their keys.
    /// </summary>
    public static class Challenge
    {
        public static string CANCEL_CHALLENGE => Get("Challenge/CANCEL_CHALLENGE");
        public static string challenge_cancel_reason_player_invalid_device => Get("Challenge/challenge_cancel_reason_player_invalid_device");
        public static string challenge_cancel_reason_player_is_in_other_game => Get("Challenge/challenge_cancel_reason_player_is_in_other_game");
        public static string challenge_cancel_reason_player_is_offline => Get("Challenge/challenge_cancel_reason_player_is_offline");
        public static string challenge_cancel_reason_player_is_playing => Get("Challenge/challenge_cancel_reason_player_is_playing");
        /// <summary>
        /// Its key is the beginning of the two below it, so a plain search finds three entries.
        /// Match the whole key when one of them is to be changed.
        /// </summary>
        public static string challenge_cancel_reason_player_validation => Get("Challenge/challenge_cancel_reason_player_validation");
        /// <summary>
        /// The name stops at 50 characters, which leaves le of level. The key passed to Get stays
        /// whole; cutting it in the same way would ask for another key.
        /// </summary>
        public static string challenge_cancel_reason_player_validation_venue_le => Get("Challenge/challenge_cancel_reason_player_validation_venue_level");
        /// <summary>
        /// Also cut at 50 characters, so vip has become vi. It still differs from the name above in
        /// its last two letters. Two keys that agree in their first 50 characters would yield the
        /// same name twice, which C# rejects within one class.
        /// </summary>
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
        /// <summary>
        /// Labels.SELECT_VENUE is a second text with this name and a key of its own.
        /// </summary>
        public static string SELECT_VENUE => Get("Challenge/SELECT_VENUE");
        public static string SEND_CHALLENGE => Get("Challenge/SEND_CHALLENGE");
        public static string START_CHALLENGE => Get("Challenge/START_CHALLENGE");
        /// <summary>
        /// Differs from the next name only by the s at the end. A property takes no count, so the
        /// caller has to choose between the two before it reads one.
        /// </summary>
        public static string waiting_player_confirmation => Get("Challenge/waiting_player_confirmation");
        public static string waiting_player_confirmations => Get("Challenge/waiting_player_confirmations");
    }

    /// <summary>
    /// Two texts have a partner for iOS. Its suffix follows the case of the name before it: _ios
    /// after public_chat_input_message and _IOS after PUBLIC_CHAT_VIP_WARNING. The properties don't
    /// look at the platform, so the caller has to pick the right one.
    /// </summary>
    public static class Chat
    {
        public static string FRIENDS_REQUIRED_TO_CHAT => Get("Chat/FRIENDS_REQUIRED_TO_CHAT");
        /// <summary>
        /// Adds _USER_STARTS to the name above and is an independent key. Get receives the complete
        /// string, so nothing here falls back from the longer name to the shorter one.
        /// </summary>
        public static string FRIENDS_REQUIRED_TO_CHAT_USER_STARTS => Get("Chat/FRIENDS_REQUIRED_TO_CHAT_USER_STARTS");
        public static string MATCH_CHAT => Get("Chat/MATCH_CHAT");
        public static string match_chat_input_message => Get("Chat/match_chat_input_message");
        /// <summary>
        /// The condition is only part of the name. Nothing here checks whether a match is being
        /// played, so the caller decides between this text and match_chat_input_message above.
        /// </summary>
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

    /// <summary>
    /// Each key is the group and two capital letters, 48 in alphabetical order. Where the pair is
    /// known only at run time, "Countries/" and the pair make the key for Get; the properties serve
    /// code that names a fixed entry. A pair that isn't listed has no property, so a new one begins
    /// with its row in the table.
    /// </summary>
    public static class Countries
    {
        public static string AR => Get("Countries/AR");
        public static string AT => Get("Countries/AT");
        public static string AU => Get("Countries/AU");
        public static string BE => Get("Countries/BE");
        public static string BO => Get("Countries/BO");
        public static string BR => Get("Countries/BR");
        public static string CA => Get("Countries/CA");
        public static string CH => Get("Countries/CH");
        public static string CL => Get("Countries/CL");
        public static string CN => Get("Countries/CN");
        public static string CO => Get("Countries/CO");
        public static string CR => Get("Countries/CR");
        public static string CU => Get("Countries/CU");
        public static string CZ => Get("Countries/CZ");
        public static string DE => Get("Countries/DE");
        public static string DK => Get("Countries/DK");
        /// <summary>
        /// DO, and IN further down, can be names without an @ because the keywords of C# are in
        /// lower case.
        /// </summary>
        public static string DO => Get("Countries/DO");
        public static string DZ => Get("Countries/DZ");
        public static string EC => Get("Countries/EC");
        /// <summary>
        /// LanguageType has constants ES, FR and PT too, but their values are in lower case and
        /// stand for languages. "Countries/" + LanguageType.ES gives "Countries/es", which is not
        /// the key used here.
        /// </summary>
        public static string ES => Get("Countries/ES");
        public static string FI => Get("Countries/FI");
        public static string FR => Get("Countries/FR");
        public static string GB => Get("Countries/GB");
        public static string GR => Get("Countries/GR");
        public static string GT => Get("Countries/GT");
        public static string ID => Get("Countries/ID");
        public static string IE => Get("Countries/IE");
        public static string IL => Get("Countries/IL");
        public static string IN => Get("Countries/IN");
        public static string IT => Get("Countries/IT");
        public static string JP => Get("Countries/JP");
        public static string KR => Get("Countries/KR");
        public static string MA => Get("Countries/MA");
        public static string MX => Get("Countries/MX");
        public static string NL => Get("Countries/NL");
        public static string NO => Get("Countries/NO");
        public static string NZ => Get("Countries/NZ");
        public static string PA => Get("Countries/PA");
        public static string PE => Get("Countries/PE");
        public static string PH => Get("Countries/PH");
        public static string PT => Get("Countries/PT");
        public static string RO => Get("Countries/RO");
        public static string RU => Get("Countries/RU");
        public static string SV => Get("Countries/SV");
        public static string TR => Get("Countries/TR");
        public static string US => Get("Countries/US");
        public static string UY => Get("Countries/UY");
        public static string VE => Get("Countries/VE");
    }

    /// <summary>
    /// Keys for a number of players end in that number, so "CustomMatch/Players_" + count is right
    /// for 2, 3 and 4. Other counts have no property here, and Couples stands apart without a
    /// number.
    /// </summary>
    public static class CustomMatch
    {
        public static string Couples => Get("CustomMatch/Couples");
        public static string CUSTOMIZE => Get("CustomMatch/CUSTOMIZE");
        public static string Players_2 => Get("CustomMatch/Players_2");
        public static string Players_3 => Get("CustomMatch/Players_3");
        public static string Players_4 => Get("CustomMatch/Players_4");
    }

    /// <summary>
    /// The spelling differs between the entries, TITLE in one and TITTLE in the other two, and each
    /// name agrees with its key. Copy them from here, since none can be derived from another by
    /// adding SUB_.
    /// </summary>
    public static class CustomPlayers
    {
        public static string CUSTOM_PLAYER_SUB_TITTLE => Get("CustomPlayers/CUSTOM_PLAYER_SUB_TITTLE");
        /// <summary>
        /// The ending _2P marks a second subtitle beside the one above. Nothing here knows how many
        /// players there are, so the caller makes the choice.
        /// </summary>
        public static string CUSTOM_PLAYER_SUB_TITTLE_2P => Get("CustomPlayers/CUSTOM_PLAYER_SUB_TITTLE_2P");
        public static string CUSTOM_PLAYER_TITLE => Get("CustomPlayers/CUSTOM_PLAYER_TITLE");
    }

    /// <summary>
    /// A group with a single text. Shop, Slots and MiniSlots each have a not_enough_money as well,
    /// and a new wording has to be entered for each of the keys that should have it.
    /// </summary>
    public static class CustomVenue
    {
        public static string NotEnoughChips => Get("CustomVenue/NotEnoughChips");
    }

    /// <summary>
    /// DAY and MONTH are each followed by 1 to 6 without an underscore, unlike month_1 in
    /// MatchesList. Code that builds such a key has to keep within that range: "DailyCoins/DAY" + 6
    /// is the last one with a property, and 0 and 7 have none.
    /// </summary>
    public static class DailyCoins
    {
        public static string COINS => Get("DailyCoins/COINS");
        /// <summary>
        /// The first of this name has no number, and the next one has a 2. The keys can't be built
        /// by counting from 1, since COME_BACK_1 isn't among them.
        /// </summary>
        public static string COME_BACK => Get("DailyCoins/COME_BACK");
        public static string COME_BACK_2 => Get("DailyCoins/COME_BACK_2");
        public static string COME_BACK_MONTH => Get("DailyCoins/COME_BACK_MONTH");
        public static string daily_bonus_chat_message => Get("DailyCoins/daily_bonus_chat_message");
        public static string DAILY_PRIZE => Get("DailyCoins/DAILY_PRIZE");
        public static string DAY1 => Get("DailyCoins/DAY1");
        public static string DAY2 => Get("DailyCoins/DAY2");
        public static string DAY3 => Get("DailyCoins/DAY3");
        public static string DAY4 => Get("DailyCoins/DAY4");
        public static string DAY5 => Get("DailyCoins/DAY5");
        public static string DAY6 => Get("DailyCoins/DAY6");
        /// <summary>
        /// Written in capitals, whereas the next entry repeats the words in lower case and adds
        /// _text. The longer key can't be made from the shorter one by adding the ending.
        /// </summary>
        public static string MAX_DAILY_POINTS_REACHED => Get("DailyCoins/MAX_DAILY_POINTS_REACHED");
        public static string max_daily_points_reached_text => Get("DailyCoins/max_daily_points_reached_text");
        public static string MONTH1 => Get("DailyCoins/MONTH1");
        public static string MONTH2 => Get("DailyCoins/MONTH2");
        public static string MONTH3 => Get("DailyCoins/MONTH3");
        public static string MONTH4 => Get("DailyCoins/MONTH4");
        public static string MONTH5 => Get("DailyCoins/MONTH5");
        public static string MONTH6 => Get("DailyCoins/MONTH6");
        public static string MONTHLY_BONUS => Get("DailyCoins/MONTHLY_BONUS");
        /// <summary>
        /// UserProfile has an UPGRADE_TO_PREMIUM and an UPGRADE_TO_VIP too. The keys differ in
        /// their group, so the two places can show different words.
        /// </summary>
        public static string UPGRADE_TO_PREMIUM => Get("DailyCoins/UPGRADE_TO_PREMIUM");
        public static string UPGRADE_TO_PREMIUM_MONTH_BONUS => Get("DailyCoins/UPGRADE_TO_PREMIUM_MONTH_BONUS");
        public static string UPGRADE_TO_VIP => Get("DailyCoins/UPGRADE_TO_VIP");
        /// <summary>
        /// YOU_ARE_PREMIUM and UPGRADE_TO_PREMIUM each have a partner that ends in _MONTH_BONUS.
        /// The caller therefore settles two questions before it picks one of the four: whether the
        /// player is premium, and whether the monthly bonus is meant.
        /// </summary>
        public static string YOU_ARE_PREMIUM => Get("DailyCoins/YOU_ARE_PREMIUM");
        public static string YOU_ARE_PREMIUM_MONTH_BONUS => Get("DailyCoins/YOU_ARE_PREMIUM_MONTH_BONUS");
    }

    /// <summary>
    /// All names but the last two begin with B_. ELVISH_TITLE and NEON_TITLE exist with and without
    /// that beginning, under four different keys, so leaving it out there still compiles and
    /// returns another entry.
    /// </summary>
    public static class Design
    {
        public static string B_CLASSIC_BLUE_TITLE => Get("Design/B_CLASSIC_BLUE_TITLE");
        public static string B_CLASSIC_GREEN_TITLE => Get("Design/B_CLASSIC_GREEN_TITLE");
        public static string B_CLASSIC_RED_TITLE => Get("Design/B_CLASSIC_RED_TITLE");
        /// <summary>
        /// B_ELEGANT, B_ICE and B_LAVA don't end in _TITLE as the other names do. Code that builds
        /// a key from the name of a design can't add that ending for all of them; it has to be
        /// stored with the name.
        /// </summary>
        public static string B_ELEGANT => Get("Design/B_ELEGANT");
        public static string B_ELVISH_TITLE => Get("Design/B_ELVISH_TITLE");
        public static string B_GALAXY_TITLE => Get("Design/B_GALAXY_TITLE");
        public static string B_ICE => Get("Design/B_ICE");
        public static string B_LAVA => Get("Design/B_LAVA");
        public static string B_MARBLE_TITLE => Get("Design/B_MARBLE_TITLE");
        /// <summary>
        /// The key is spelled MININAL too. A change to only one of the two would separate the
        /// property from its row in the table.
        /// </summary>
        public static string B_MININAL_ORANGE_TITLE => Get("Design/B_MININAL_ORANGE_TITLE");
        public static string B_NEON_TITLE => Get("Design/B_NEON_TITLE");
        public static string B_ORIENT_NIGHTS_TITLE => Get("Design/B_ORIENT_NIGHTS_TITLE");
        public static string B_PIRATE_TITLE => Get("Design/B_PIRATE_TITLE");
        public static string B_TRIBAL_TITLE => Get("Design/B_TRIBAL_TITLE");
        public static string B_URBAN_TITLE => Get("Design/B_URBAN_TITLE");
        public static string ELVISH_TITLE => Get("Design/ELVISH_TITLE");
        public static string NEON_TITLE => Get("Design/NEON_TITLE");
    }

    /// <summary>
    /// Within Trans the bare name Game means this class and hides the namespace Zorvanta.Game. Code
    /// inside Trans that needs a type from that namespace has to use its full name or a using
    /// directive.
    /// </summary>
    public static class Game
    {
        public static string ACTIVED_AGAIN => Get("Game/ACTIVED_AGAIN");
        public static string cancel_draw => Get("Game/cancel_draw");
        /// <summary>
        /// Three numbered texts for one kind of warning. The number is part of the key, and the
        /// caller decides which of 1 to 3 is due, as no state is kept here.
        /// </summary>
        public static string connection_lag_warning_1 => Get("Game/connection_lag_warning_1");
        public static string connection_lag_warning_2 => Get("Game/connection_lag_warning_2");
        public static string connection_lag_warning_3 => Get("Game/connection_lag_warning_3");
        public static string inactivity_detected => Get("Game/inactivity_detected");
        public static string max_draw_proposals_reached => Get("Game/max_draw_proposals_reached");
        public static string computer_number => Get("Game/computer_number");
        public static string player_has_proposed_draw => Get("Game/player_has_proposed_draw");
        public static string player_number => Get("Game/player_number");
        public static string propose_draw => Get("Game/propose_draw");
        /// <summary>
        /// PROPOSER in this key, propose in propose_draw and proposals in
        /// max_draw_proposals_reached. To find the whole family, search for "draw" without regard
        /// to case.
        /// </summary>
        public static string PROPOSER_DRAW_TITLE => Get("Game/PROPOSER_DRAW_TITLE");
        public static string reject_draw => Get("Game/reject_draw");
        public static string turn_out_propose_draw => Get("Game/turn_out_propose_draw");
        public static string waiting_draw => Get("Game/waiting_draw");
    }

    /// <summary>
    /// Holds the keys with two slashes. What stands before the last slash is "Game/", and as C#
    /// allows no slash in a name, it becomes an underscore. It has to be a class of its own, since
    /// the same entry in Game would stand for "Game/CARAMBOLE_TITLE".
    /// </summary>
    public static class Game_
    {
        /// <summary>
        /// Both slashes must stay. Get is given the string as it is written, and nothing here
        /// reduces a double slash to a single one.
        /// </summary>
        public static string CARAMBOLE_TITLE => Get("Game//CARAMBOLE_TITLE");
        public static string POOL_8_BALL_TITLE => Get("Game//POOL_8_BALL_TITLE");
        public static string POOL_9_BALL_TITLE => Get("Game//POOL_9_BALL_TITLE");
    }

    /// <summary>
    /// Has the same three names as Game_, but with one slash in the key. Taking the wrong class
    /// compiles, so look at the class name first when a title shows an unexpected text.
    /// </summary>
    public static class Games
    {
        public static string CARAMBOLE_TITLE => Get("Games/CARAMBOLE_TITLE");
        /// <summary>
        /// The 8 and the 9 below belong to the titles and are no series to count through. Other
        /// numbers have no entry.
        /// </summary>
        public static string POOL_8_BALL_TITLE => Get("Games/POOL_8_BALL_TITLE");
        public static string POOL_9_BALL_TITLE => Get("Games/POOL_9_BALL_TITLE");
    }

    /// <summary>
    /// The five ratings have their number in the middle and star always in the singular, so
    /// "HomeButtons/rate_" + stars + "_star" is a key for 1 to 5. Zero has none, so a caller has to
    /// deal with a missing choice before it builds the key.
    /// </summary>
    public static class HomeButtons
    {
        public static string AVATAROMETER => Get("HomeButtons/AVATAROMETER");
        /// <summary>
        /// The singular of the next entry. The plural exists in MatchesList too, with its own key,
        /// but this singular doesn't.
        /// </summary>
        public static string CURRENT_MATCH => Get("HomeButtons/CURRENT_MATCH");
        public static string CURRENT_MATCHES => Get("HomeButtons/CURRENT_MATCHES");
        public static string HISTORY => Get("HomeButtons/HISTORY");
        public static string how_can_improve => Get("HomeButtons/how_can_improve");
        public static string logo => Get("HomeButtons/logo");
        public static string MORE_GAMES => Get("HomeButtons/MORE_GAMES");
        public static string no_opinion => Get("HomeButtons/no_opinion");
        public static string PLAY => Get("HomeButtons/PLAY");
        public static string PLAY_OFFLINE => Get("HomeButtons/PLAY_OFFLINE");
        /// <summary>
        /// PLAYER and PLAYERS make the singular and the plural. MyUtils.IsSingular tells which one
        /// a count takes: 1 takes this one in each language, while 0 takes it in French and
        /// Portuguese and takes the plural in English and Spanish.
        /// </summary>
        public static string PLAYER_ONLINE => Get("HomeButtons/PLAYER_ONLINE");
        public static string PLAYERS_ONLINE => Get("HomeButtons/PLAYERS_ONLINE");
        public static string quitApp => Get("HomeButtons/quitApp");
        public static string RANKING => Get("HomeButtons/RANKING");
        public static string rate_1_star => Get("HomeButtons/rate_1_star");
        public static string rate_2_star => Get("HomeButtons/rate_2_star");
        public static string rate_3_star => Get("HomeButtons/rate_3_star");
        public static string rate_4_star => Get("HomeButtons/rate_4_star");
        public static string rate_5_star => Get("HomeButtons/rate_5_star");
        public static string rate_send => Get("HomeButtons/rate_send");
        public static string rate_the_app => Get("HomeButtons/rate_the_app");
        public static string select_a_start_rate => Get("HomeButtons/select_a_start_rate");
        public static string SHOP => Get("HomeButtons/SHOP");
        public static string SLOTS => Get("HomeButtons/SLOTS");
        public static string thanks_for_your_opinion => Get("HomeButtons/thanks_for_your_opinion");
        public static string TOURNAMENTS => Get("HomeButtons/TOURNAMENTS");
        /// <summary>
        /// The shop is part of the name, google_play here and itunes in the next line. Both can be
        /// read on any platform, so the caller has to ask for the one that fits.
        /// </summary>
        public static string would_rate_on_google_play => Get("HomeButtons/would_rate_on_google_play");
        public static string would_rate_on_itunes => Get("HomeButtons/would_rate_on_itunes");
    }

    /// <summary>
    /// LEVEL, POINTS and POSITION have counterparts in Ranking, written Level, Points and Position.
    /// They are different keys, so a heading changed here stays as it was there. MORE_GAMES is
    /// shared in the same way with HomeButtons.
    /// </summary>
    public static class Labels
    {
        public static string BACK_HOME => Get("Labels/BACK_HOME");
        public static string Device => Get("Labels/Device");
        public static string LEVEL => Get("Labels/LEVEL");
        public static string MORE_GAMES => Get("Labels/MORE_GAMES");
        public static string NICK => Get("Labels/NICK");
        public static string PLATFORM => Get("Labels/PLATFORM");
        public static string PLAY_AGAIN => Get("Labels/PLAY_AGAIN");
        public static string POINTS => Get("Labels/POINTS");
        public static string POSITION => Get("Labels/POSITION");
        public static string SEARCHING_OPPONENTS => Get("Labels/SEARCHING_OPPONENTS");
        public static string SELECT_VENUE => Get("Labels/SELECT_VENUE");
        public static string STATUS => Get("Labels/STATUS");
        /// <summary>
        /// The key has a hyphen, which C# would read as a minus, so the name has an underscore.
        /// Whoever looks for the uses of a row of the table has to search for team_a and not for
        /// team-a.
        /// </summary>
        public static string team_a => Get("Labels/team-a");
        public static string team_b => Get("Labels/team-b");
        public static string USERS_LIST => Get("Labels/USERS_LIST");
        public static string USERS_ONLINE => Get("Labels/USERS_ONLINE");
    }

    /// <summary>
    /// A group of one text, whose name says nothing without the class in front. The entry
    /// find_players_in_limbo belongs to Challenge and isn't found under this group.
    /// </summary>
    public static class Limbo
    {
        public static string TITLE => Get("Limbo/TITLE");
    }

    /// <summary>
    /// Names come in three styles, as in LOGIN_TITLE, login_to_start_action_text and
    /// LoginWithEmail, and each copies its key. Entries that look alike are still separate texts,
    /// so go by the exact spelling.
    /// </summary>
    public static class Login
    {
        /// <summary>
        /// Three entries end in facebook_account_user, and two of them, with accept_autologin and
        /// reject_autologin, are opposite answers. Whoever rewords one should read the others with
        /// it.
        /// </summary>
        public static string accept_autologin_facebook_account_user => Get("Login/accept_autologin_facebook_account_user");
        public static string already_facebook_account_user => Get("Login/already_facebook_account_user");
        public static string reject_autologin_facebook_account_user => Get("Login/reject_autologin_facebook_account_user");
        public static string already_zorvanta_account => Get("Login/already_zorvanta_account");
        public static string confirmation_email_sent => Get("Login/confirmation_email_sent");
        public static string Email => Get("Login/Email");
        /// <summary>
        /// Not the same as Email or Nick, which have entries of their own. The property only
        /// supplies words; what a field accepts has to be checked where the field is read.
        /// </summary>
        public static string EmailOrNick => Get("Login/EmailOrNick");
        /// <summary>
        /// For email, nick and password the key is error_ and the field. Where a cause is known, it
        /// follows the field, as in error_nick_already_exists, and the caller has to prefer that
        /// longer one itself.
        /// </summary>
        public static string error_email => Get("Login/error_email");
        public static string error_login_bad_credentials => Get("Login/error_login_bad_credentials");
        public static string error_login_user_disabled => Get("Login/error_login_user_disabled");
        public static string error_nick => Get("Login/error_nick");
        public static string error_nick_already_exists => Get("Login/error_nick_already_exists");
        public static string error_password => Get("Login/error_password");
        /// <summary>
        /// Begins the next name, which in turn begins the one after it. They go from the general to
        /// the special case, but each passes its own full key, so a special text isn't replaced by
        /// the general one here.
        /// </summary>
        public static string error_register => Get("Login/error_register");
        public static string error_register_guest => Get("Login/error_register_guest");
        public static string error_register_guest_email_already_exists => Get("Login/error_register_guest_email_already_exists");
        public static string ForgottenPassword => Get("Login/ForgottenPassword");
        /// <summary>
        /// Four entries come from this name: alone, with _button, with _facebook and with both. The
        /// button always comes last, so live_confirm_account_facebook_button exists and the
        /// opposite order doesn't.
        /// </summary>
        public static string live_confirm_account => Get("Login/live_confirm_account");
        public static string live_confirm_account_button => Get("Login/live_confirm_account_button");
        public static string live_confirm_account_facebook => Get("Login/live_confirm_account_facebook");
        public static string live_confirm_account_facebook_button => Get("Login/live_confirm_account_facebook_button");
        public static string live_confirm_account_title => Get("Login/live_confirm_account_title");
        public static string live_confirm_or => Get("Login/live_confirm_or");
        public static string live_register_are_you_user => Get("Login/live_register_are_you_user");
        public static string live_register_boy_or_girl => Get("Login/live_register_boy_or_girl");
        /// <summary>
        /// The beginning live_register_to_ is followed by what the player wants to do, and the
        /// ending _text closes each of the seven keys. A key built from an action needs both ends:
        /// "chat" gives "Login/live_register_to_chat_text".
        /// </summary>
        public static string live_register_to_action_text => Get("Login/live_register_to_action_text");
        public static string live_register_to_buy_coins_text => Get("Login/live_register_to_buy_coins_text");
        public static string live_register_to_buy_vip_text => Get("Login/live_register_to_buy_vip_text");
        public static string live_register_to_challenge_text => Get("Login/live_register_to_challenge_text");
        public static string live_register_to_chat_text => Get("Login/live_register_to_chat_text");
        public static string live_register_to_minislots_text => Get("Login/live_register_to_minislots_text");
        public static string live_register_to_play_text => Get("Login/live_register_to_play_text");
        /// <summary>
        /// The 500 is fixed in the name and in the key. If the reward changes in code, this
        /// property still returns the same row, so the text has to be changed with it.
        /// </summary>
        public static string live_register_win_500_coins => Get("Login/live_register_win_500_coins");
        /// <summary>
        /// C# doesn't let a member have the name of its class, so Login alone is impossible here.
        /// The underscore is in the key too, unlike the one in Game_, which replaces a slash.
        /// </summary>
        public static string Login_ => Get("Login/Login_");
        public static string LOGIN_TITLE => Get("Login/LOGIN_TITLE");
        public static string login_to_start_action_text => Get("Login/login_to_start_action_text");
        /// <summary>
        /// Easily confused with LOGIN_TITLE, from which it differs only in case and an underscore.
        /// They are two keys, and taking the wrong one compiles.
        /// </summary>
        public static string LoginTitle => Get("Login/LoginTitle");
        /// <summary>
        /// LoginWith is followed by the means: email, Facebook or Google Plus. RegisterWith has
        /// only the first two, so code that goes through the means can't expect a pair for each.
        /// </summary>
        public static string LoginWithEmail => Get("Login/LoginWithEmail");
        public static string LoginWithFacebook => Get("Login/LoginWithFacebook");
        public static string LoginWithGooglePlus => Get("Login/LoginWithGooglePlus");
        public static string MakeRegister => Get("Login/MakeRegister");
        public static string Nick => Get("Login/Nick");
        public static string Password => Get("Login/Password");
        public static string PasswordLogin => Get("Login/PasswordLogin");
        public static string PlayAsGuest => Get("Login/PlayAsGuest");
        public static string PlayOffline => Get("Login/PlayOffline");
        public static string RECOVER_PASSWORD => Get("Login/RECOVER_PASSWORD");
        /// <summary>
        /// An underscore stands before LongText here but not in RegisterLongText. Both agree with
        /// their keys, so the ending can't be added in one fixed way.
        /// </summary>
        public static string RecoverPassword_LongText => Get("Login/RecoverPassword_LongText");
        public static string REGISTER => Get("Login/REGISTER");
        public static string register_nick_facebook => Get("Login/register_nick_facebook");
        public static string RegisterLongText => Get("Login/RegisterLongText");
        public static string RegisterOnToPlay => Get("Login/RegisterOnToPlay");
        public static string RegisterOnZorvanta => Get("Login/RegisterOnZorvanta");
        public static string RegisterWithEmail => Get("Login/RegisterWithEmail");
        public static string RegisterWithFacebook => Get("Login/RegisterWithFacebook");
        public static string select_avatar_boy_or_girl => Get("Login/select_avatar_boy_or_girl");
        public static string select_avatar_gender => Get("Login/select_avatar_gender");
        public static string SELECT_SEX => Get("Login/SELECT_SEX");
    }

    /// <summary>
    /// Some keys have hyphens and the others underscores, but the names here show only underscores.
    /// Look at the string in the property before passing a key of this group to Get:
    /// become-vip-title has hyphens and get_free_chips_title has none.
    /// </summary>
    public static class Marketing
    {
        public static string become_vip_go => Get("Marketing/become-vip-go");
        /// <summary>
        /// The platform stands in the middle of the key, ios here and pc-android in the next line.
        /// No entry exists without a platform, so a caller has no general text to fall back on and
        /// must decide for one of the two.
        /// </summary>
        public static string become_vip_ios_content => Get("Marketing/become-vip-ios-content");
        public static string become_vip_pc_android_content => Get("Marketing/become-vip-pc-android-content");
        public static string become_vip_title => Get("Marketing/become-vip-title");
        public static string bind_account_facebook => Get("Marketing/bind_account_facebook");
        public static string bind_account_facebook_description => Get("Marketing/bind_account_facebook_description");
        public static string facebook_friends_awards_getted => Get("Marketing/facebook_friends_awards_getted");
        public static string facebook_friends_count => Get("Marketing/facebook_friends_count");
        /// <summary>
        /// The amounts 500, 1500 and 2000 each have a title and a message.
        /// "Marketing/facebook_have_won_" + amount + "_coins_title" is a key for these three only,
        /// so another amount needs two new rows before code can show it.
        /// </summary>
        public static string facebook_have_won_500_coins_title => Get("Marketing/facebook_have_won_500_coins_title");
        public static string facebook_have_won_500_coins_message => Get("Marketing/facebook_have_won_500_coins_message");
        public static string facebook_have_won_1500_coins_title => Get("Marketing/facebook_have_won_1500_coins_title");
        public static string facebook_have_won_1500_coins_message => Get("Marketing/facebook_have_won_1500_coins_message");
        public static string facebook_have_won_2000_coins_title => Get("Marketing/facebook_have_won_2000_coins_title");
        public static string facebook_have_won_2000_coins_message => Get("Marketing/facebook_have_won_2000_coins_message");
        public static string facebook_invite_all => Get("Marketing/facebook_invite_all");
        public static string facebook_invite_button => Get("Marketing/facebook_invite_button");
        public static string facebook_invite_friends_title => Get("Marketing/facebook_invite_friends_title");
        /// <summary>
        /// The limit 50 is part of this name and of facebook_to_50 below. Which of the two applies
        /// at exactly 50 isn't settled here but by the caller.
        /// </summary>
        public static string facebook_more_50 => Get("Marketing/facebook_more_50");
        public static string facebook_more_friends_more_coins => Get("Marketing/facebook_more_friends_more_coins");
        public static string facebook_register_friends_awards_info => Get("Marketing/facebook_register_friends_awards_info");
        public static string facebook_to_50 => Get("Marketing/facebook_to_50");
        public static string free_chips => Get("Marketing/free_chips");
        /// <summary>
        /// The key is written with hyphens, while free_chips above has an underscore. With
        /// underscores in both names this one looks like a longer form of the other, but in the
        /// table the keys agree only in the word free.
        /// </summary>
        public static string free_chips_button_sprite => Get("Marketing/free-chips-button-sprite");
        public static string get_free_chips_title => Get("Marketing/get_free_chips_title");
        public static string invite_facebook_friends => Get("Marketing/invite_facebook_friends");
        public static string invite_facebook_friends_description => Get("Marketing/invite_facebook_friends_description");
        /// <summary>
        /// Four entries: a title and a text, each also with _opened before the ending for the gift
        /// after it has been opened. The gift for minislots below has only the first pair.
        /// </summary>
        public static string login_mobile_gift_title => Get("Marketing/login_mobile_gift_title");
        public static string login_mobile_gift_text => Get("Marketing/login_mobile_gift_text");
        public static string login_mobile_gift_opened_title => Get("Marketing/login_mobile_gift_opened_title");
        public static string login_mobile_gift_opened_text => Get("Marketing/login_mobile_gift_opened_text");
        public static string minislots_gift_title => Get("Marketing/minislots_gift_title");
        public static string minislots_gift_text => Get("Marketing/minislots_gift_text");
        /// <summary>
        /// The title adds _title to the name of its message in the next line, which has no ending.
        /// The gifts above do it differently and mark both parts, with _title and _text.
        /// </summary>
        public static string play_on_mobile_to_watch_video_title => Get("Marketing/play_on_mobile_to_watch_video_title");
        public static string play_on_mobile_to_watch_video => Get("Marketing/play_on_mobile_to_watch_video");
        public static string show_video => Get("Marketing/show_video");
        public static string show_video_description => Get("Marketing/show_video_description");
        public static string video_not_available => Get("Marketing/video_not_available");
    }

    /// <summary>
    /// Besides labels, this group has the months that MyUtils.DateToText looks up and a family of
    /// texts for how long ago something was. The latter come in pairs, the singular with a 1 in its
    /// name and the plural without: minute_1_ago and minutes_ago.
    /// </summary>
    public static class MatchesList
    {
        public static string CURRENT_MATCHES => Get("MatchesList/CURRENT_MATCHES");
        public static string HISTORY => Get("MatchesList/HISTORY");
        public static string Date_dots => Get("MatchesList/Date_dots");
        public static string Duration => Get("MatchesList/Duration");
        /// <summary>
        /// The 1 is a fixed part of the key and not a place for a number, so there is no
        /// second_2_ago. Larger counts go with seconds_ago.
        /// </summary>
        public static string second_1_ago => Get("MatchesList/second_1_ago");
        public static string seconds_ago => Get("MatchesList/seconds_ago");
        public static string minute_1_ago => Get("MatchesList/minute_1_ago");
        public static string minutes_ago => Get("MatchesList/minutes_ago");
        public static string hour_1_ago => Get("MatchesList/hour_1_ago");
        public static string hours_ago => Get("MatchesList/hours_ago");
        /// <summary>
        /// Stands where the pattern of the lines above would have a day_1_ago, which doesn't exist.
        /// Code that builds the singular from the unit needs an exception for days.
        /// </summary>
        public static string yesterday => Get("MatchesList/yesterday");
        public static string days_ago => Get("MatchesList/days_ago");
        /// <summary>
        /// Without _ago this is only the unit. In this group seconds and minutes have no singular
        /// of this kind, and hours have no such entry at all.
        /// </summary>
        public static string seconds => Get("MatchesList/seconds");
        public static string minutes => Get("MatchesList/minutes");
        public static string disconnection => Get("MatchesList/disconnection");
        /// <summary>
        /// The word null is a keyword, but as a part of a longer name it needs no @.
        /// </summary>
        public static string null_match => Get("MatchesList/null_match");
        public static string JOIN_SPECTATOR => Get("MatchesList/JOIN_SPECTATOR");
        public static string WATCH_MATCH => Get("MatchesList/WATCH_MATCH");
        public static string WatchNotReadyYet => Get("MatchesList/WatchNotReadyYet");
        public static string MATCH_INFORMATION => Get("MatchesList/MATCH_INFORMATION");
        public static string match_not_accessible => Get("MatchesList/match_not_accessible");
        /// <summary>
        /// MyUtils.DateToText doesn't use the property but builds the key from the number of the
        /// month: March gives "MatchesList/month_3". The compiler can't warn if a key is renamed,
        /// so change that method together with these twelve. DateTime.Month runs from 1 to 12, so
        /// each date has its entry.
        /// </summary>
        public static string month_1 => Get("MatchesList/month_1");
        public static string month_2 => Get("MatchesList/month_2");
        public static string month_3 => Get("MatchesList/month_3");
        public static string month_4 => Get("MatchesList/month_4");
        public static string month_5 => Get("MatchesList/month_5");
        public static string month_6 => Get("MatchesList/month_6");
        public static string month_7 => Get("MatchesList/month_7");
        public static string month_8 => Get("MatchesList/month_8");
        public static string month_9 => Get("MatchesList/month_9");
        /// <summary>
        /// The numbers have no leading zeros, which fits the way an int is written into the key:
        /// month_1 and not month_01. Sorted as text, month_10 would come right after month_1, so
        /// such a sort doesn't give the order of the year.
        /// </summary>
        public static string month_10 => Get("MatchesList/month_10");
        public static string month_11 => Get("MatchesList/month_11");
        public static string month_12 => Get("MatchesList/month_12");
    }

    /// <summary>
    /// The category titles at the top repeat names from Avatarometer under separate keys, so a
    /// category may have another title here. If both are to read the same, both rows have to be
    /// changed. The rest of the group is about bets, bonuses, collectibles and spins.
    /// </summary>
    public static class MiniSlots
    {
        public static string baseclothes_category_title => Get("MiniSlots/baseclothes_category_title");
        public static string beard_category_title => Get("MiniSlots/beard_category_title");
        public static string body_category_title => Get("MiniSlots/body_category_title");
        public static string cheekbones_category_title => Get("MiniSlots/cheekbones_category_title");
        public static string earrings_category_title => Get("MiniSlots/earrings_category_title");
        public static string ears_category_title => Get("MiniSlots/ears_category_title");
        public static string eyebrows_category_title => Get("MiniSlots/eyebrows_category_title");
        public static string eyefeature_category_title => Get("MiniSlots/eyefeature_category_title");
        public static string eyes_category_title => Get("MiniSlots/eyes_category_title");
        public static string forehead_category_title => Get("MiniSlots/forehead_category_title");
        public static string glasses_category_title => Get("MiniSlots/glasses_category_title");
        public static string hair_category_title => Get("MiniSlots/hair_category_title");
        public static string head_category_title => Get("MiniSlots/head_category_title");
        public static string headpiece_category_title => Get("MiniSlots/headpiece_category_title");
        public static string misc_category_title => Get("MiniSlots/misc_category_title");
        public static string moustache_category_title => Get("MiniSlots/moustache_category_title");
        public static string mouth_category_title => Get("MiniSlots/mouth_category_title");
        public static string mouthfeature_category_title => Get("MiniSlots/mouthfeature_category_title");
        public static string neckpiece_category_title => Get("MiniSlots/neckpiece_category_title");
        public static string nose_category_title => Get("MiniSlots/nose_category_title");
        public static string topclothes_category_title => Get("MiniSlots/topclothes_category_title");
        /// <summary>
        /// One button has three entries, for hover, normal and pressed. The state comes last and in
        /// lower case, so a state name from code has to be brought to that form before it can
        /// complete the key.
        /// </summary>
        public static string BetButton_hover => Get("MiniSlots/BetButton_hover");
        public static string BetButton_normal => Get("MiniSlots/BetButton_normal");
        public static string BetButton_pressed => Get("MiniSlots/BetButton_pressed");
        /// <summary>
        /// The ending says what the bonus is: avatar, collectible, design or phrase. Any further
        /// kind needs its own row, since there is no general bonus title in this group.
        /// </summary>
        public static string bonus_title_avatar => Get("MiniSlots/bonus_title_avatar");
        public static string bonus_title_collectible => Get("MiniSlots/bonus_title_collectible");
        public static string bonus_title_design => Get("MiniSlots/bonus_title_design");
        public static string bonus_title_phrase => Get("MiniSlots/bonus_title_phrase");
        public static string choose_a_card => Get("MiniSlots/choose_a_card");
        /// <summary>
        /// After collectible_ comes the topic. Three topics have a hyphen in the key,
        /// classic-tales, fast-food and wild-west, so code that builds a key from a topic must keep
        /// the hyphen and not copy the underscore of the property.
        /// </summary>
        public static string collectible_animals => Get("MiniSlots/collectible_animals");
        public static string collectible_camping => Get("MiniSlots/collectible_camping");
        public static string collectible_classic => Get("MiniSlots/collectible_classic");
        /// <summary>
        /// The key has both signs, an underscore after collectible and a hyphen inside the topic.
        /// In C# the name looks like an extension of collectible_classic above, which is a topic of
        /// its own.
        /// </summary>
        public static string collectible_classic_tales => Get("MiniSlots/collectible_classic-tales");
        public static string collectible_fast_food => Get("MiniSlots/collectible_fast-food");
        public static string collectible_hollywood => Get("MiniSlots/collectible_hollywood");
        public static string collectible_horror => Get("MiniSlots/collectible_horror");
        public static string collectible_landmarks => Get("MiniSlots/collectible_landmarks");
        public static string collectible_pirates => Get("MiniSlots/collectible_pirates");
        public static string collectible_space => Get("MiniSlots/collectible_space");
        public static string collectible_wild_west => Get("MiniSlots/collectible_wild-west");
        /// <summary>
        /// With an s, collectibles_ begins texts about the collection as a whole. A search for keys
        /// that begin with collectible_ finds the topics only; without the underscore it finds
        /// these three as well.
        /// </summary>
        public static string collectibles_play_minislots => Get("MiniSlots/collectibles_play_minislots");
        public static string collectibles_to_next_topic => Get("MiniSlots/collectibles_to_next_topic");
        /// <summary>
        /// The ending _single marks the singular here, whereas free_spin and free_spins below
        /// differ by an s. There is no common rule, so look for both forms before choosing by
        /// count.
        /// </summary>
        public static string collectibles_to_next_topic_single => Get("MiniSlots/collectibles_to_next_topic_single");
        /// <summary>
        /// Shop uses ba8, ba9 and car too, but there they begin the name, as in ba8_design_title,
        /// and here they end it.
        /// </summary>
        public static string design_game_ba8 => Get("MiniSlots/design_game_ba8");
        public static string design_game_ba9 => Get("MiniSlots/design_game_ba9");
        public static string design_game_car => Get("MiniSlots/design_game_car");
        public static string free_spin => Get("MiniSlots/free_spin");
        public static string free_spins => Get("MiniSlots/free_spins");
        public static string not_change_bet_when_free_spin => Get("MiniSlots/not_change_bet_when_free_spin");
        public static string not_enough_money => Get("MiniSlots/not_enough_money");
        public static string PrizePanelFreeSlot => Get("MiniSlots/PrizePanelFreeSlot");
        public static string PrizeTableDiamondText => Get("MiniSlots/PrizeTableDiamondText");
        public static string PrizeTableFreeSlotText => Get("MiniSlots/PrizeTableFreeSlotText");
        public static string PrizeTableTitle => Get("MiniSlots/PrizeTableTitle");
        public static string SoundCoreDisabled => Get("MiniSlots/SoundCoreDisabled");
    }

    /// <summary>
    /// Supplies words only: reading a property shows nothing to the player. AbandonMatch and
    /// AbandonOfflineMatch are separate texts, and the caller has to know which kind of match is
    /// being left.
    /// </summary>
    public static class Notifications
    {
        public static string AbandonMatch => Get("Notifications/AbandonMatch");
        public static string AbandonOfflineMatch => Get("Notifications/AbandonOfflineMatch");
        public static string cheat_notification => Get("Notifications/cheat_notification");
        public static string download_failed => Get("Notifications/download_failed");
        public static string store_damaged => Get("Notifications/store_damaged");
        /// <summary>
        /// Goes with under_maintenance_message below. As one is in capitals and the other in lower
        /// case, the second key can't be made from the first by adding _message.
        /// </summary>
        public static string UNDER_MAINTENANCE => Get("Notifications/UNDER_MAINTENANCE");
        public static string under_maintenance_message => Get("Notifications/under_maintenance_message");
    }

    /// <summary>
    /// Ten sets, numbered from 0 to 9, each with a title and seven phrases numbered from 1 to 7,
    /// which makes 80 entries. The two numbers start differently: set_0_1 is the first phrase of
    /// the first set, and there is no set_0_0. A loop that builds the keys has to run from 0 for
    /// the set and from 1 for the phrase.
    /// </summary>
    public static class Phrases
    {
        /// <summary>
        /// Where a phrase has its number, the title has the word title. Code that reads the last
        /// part of a key as a number has to treat it separately, and a loop over the phrases
        /// doesn't reach it.
        /// </summary>
        public static string set_0_title => Get("Phrases/set_0_title");
        public static string set_0_1 => Get("Phrases/set_0_1");
        public static string set_0_2 => Get("Phrases/set_0_2");
        public static string set_0_3 => Get("Phrases/set_0_3");
        public static string set_0_4 => Get("Phrases/set_0_4");
        public static string set_0_5 => Get("Phrases/set_0_5");
        public static string set_0_6 => Get("Phrases/set_0_6");
        /// <summary>
        /// The last phrase of a set. As each set has exactly seven, a fixed count works for all of
        /// them; an eighth in one set only would break that.
        /// </summary>
        public static string set_0_7 => Get("Phrases/set_0_7");
        /// <summary>
        /// The second set, since they start from 0. An index into a list of sets fits without
        /// adding 1.
        /// </summary>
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
        /// <summary>
        /// The last set. With one digit for each set the keys sort in the order of their numbers,
        /// which would no longer hold with a set 10.
        /// </summary>
        public static string set_9_title => Get("Phrases/set_9_title");
        public static string set_9_1 => Get("Phrases/set_9_1");
        public static string set_9_2 => Get("Phrases/set_9_2");
        public static string set_9_3 => Get("Phrases/set_9_3");
        public static string set_9_4 => Get("Phrases/set_9_4");
        public static string set_9_5 => Get("Phrases/set_9_5");
        public static string set_9_6 => Get("Phrases/set_9_6");
        public static string set_9_7 => Get("Phrases/set_9_7");
    }

    /// <summary>
    /// FILTER_ and RANKING_ form pairs for country, friends and general. For the month the words
    /// differ, FILTER_MONTHLY and RANKING_MONTH, so a heading can't be found by exchanging the
    /// beginning. FILTER_ME and FILTER_TOP have no partner at all.
    /// </summary>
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

    /// <summary>
    /// The entries name different causes, such as a failed or lost connection or a login on another
    /// device. The cause has to be known before a text is chosen, because this group keeps no state
    /// of the connection.
    /// </summary>
    public static class Reconnection
    {
        /// <summary>
        /// The platform ends the name, mobile here and Webgl in the next line. There is no entry
        /// without one, so a caller on any other platform has to settle for one of the two.
        /// </summary>
        public static string application_on_background_on_mobile => Get("Reconnection/application_on_background_on_mobile");
        public static string application_on_background_on_Webgl => Get("Reconnection/application_on_background_on_Webgl");
        public static string CONNECTION_FAIL => Get("Reconnection/CONNECTION_FAIL");
        public static string CONNECTION_LOST => Get("Reconnection/CONNECTION_LOST");
        /// <summary>
        /// Spelled disconnection here and disconnexion in the next line, each as in its key. A
        /// search for the first form misses the second; "disconn" finds both.
        /// </summary>
        public static string disconnection_invalid_match => Get("Reconnection/disconnection_invalid_match");
        public static string disconnexion_error_game => Get("Reconnection/disconnexion_error_game");
        public static string HELP => Get("Reconnection/HELP");
        public static string logged_in_other_device => Get("Reconnection/logged_in_other_device");
        public static string login_new_user => Get("Reconnection/login_new_user");
        public static string RECONNECT => Get("Reconnection/RECONNECT");
    }

    /// <summary>
    /// Each name begins with C_, and unlike in Design none ends in _TITLE. The name of a design
    /// with its C_ is therefore the whole second part of the key: C_WOOD_MIX gives
    /// "SecondaryDesign/C_WOOD_MIX".
    /// </summary>
    public static class SecondaryDesign
    {
        public static string C_BASIC => Get("SecondaryDesign/C_BASIC");
        public static string C_BLUE_LUXE => Get("SecondaryDesign/C_BLUE_LUXE");
        public static string C_CAMO => Get("SecondaryDesign/C_CAMO");
        public static string C_CANDY_RAINBOW => Get("SecondaryDesign/C_CANDY_RAINBOW");
        public static string C_CHEETAH => Get("SecondaryDesign/C_CHEETAH");
        public static string C_CLASSIC => Get("SecondaryDesign/C_CLASSIC");
        public static string C_DIAMOND => Get("SecondaryDesign/C_DIAMOND");
        public static string C_ELDER_WAND => Get("SecondaryDesign/C_ELDER_WAND");
        public static string C_FIRE => Get("SecondaryDesign/C_FIRE");
        public static string C_GREEN_ENVY => Get("SecondaryDesign/C_GREEN_ENVY");
        public static string C_GREEN_WAND => Get("SecondaryDesign/C_GREEN_WAND");
        public static string C_HARLEQUIN => Get("SecondaryDesign/C_HARLEQUIN");
        public static string C_LASER_SWORD => Get("SecondaryDesign/C_LASER_SWORD");
        public static string C_MOON_STAFF => Get("SecondaryDesign/C_MOON_STAFF");
        public static string C_PENCIL => Get("SecondaryDesign/C_PENCIL");
        /// <summary>
        /// CHRYSTAL is written with an h in the key as well, so a search for CRYSTAL doesn't find
        /// it.
        /// </summary>
        public static string C_POWER_CHRYSTAL => Get("SecondaryDesign/C_POWER_CHRYSTAL");
        public static string C_RHOMBUS => Get("SecondaryDesign/C_RHOMBUS");
        public static string C_SAKURA_BLOOM => Get("SecondaryDesign/C_SAKURA_BLOOM");
        public static string C_SKULL => Get("SecondaryDesign/C_SKULL");
        public static string C_STANDARD => Get("SecondaryDesign/C_STANDARD");
        public static string C_WHITE_WIZARD => Get("SecondaryDesign/C_WHITE_WIZARD");
        public static string C_WOOD_MIX => Get("SecondaryDesign/C_WOOD_MIX");
        public static string C_ZEBRA => Get("SecondaryDesign/C_ZEBRA");
    }

    /// <summary>
    /// Holds the words for the settings and not their values. Reading ON, OFF or LINK says nothing
    /// about the player's choice; the caller has to look that up first and then choose between
    /// pairs such as LINK and UNLINK.
    /// </summary>
    public static class Settings
    {
        public static string SETTINGS => Get("Settings/SETTINGS");
        public static string OPTIONS => Get("Settings/OPTIONS");
        public static string YOUR_ACCOUNT => Get("Settings/YOUR_ACCOUNT");
        public static string INFORMATION => Get("Settings/INFORMATION");
        public static string PRIVACY => Get("Settings/PRIVACY");
        public static string SOCIAL_NETWORKS => Get("Settings/SOCIAL_NETWORKS");
        public static string AccountType => Get("Settings/AccountType");
        public static string free => Get("Settings/free");
        public static string LoggedInAs => Get("Settings/LoggedInAs");
        public static string Coins => Get("Settings/Coins");
        public static string Country => Get("Settings/Country");
        public static string SelectCountry => Get("Settings/SelectCountry");
        public static string confirmation_change_country => Get("Settings/confirmation_change_country");
        public static string CountryChanged => Get("Settings/CountryChanged");
        public static string CountryChangeUnavailable => Get("Settings/CountryChangeUnavailable");
        public static string Language => Get("Settings/Language");
        public static string SelectLanguage => Get("Settings/SelectLanguage");
        /// <summary>
        /// The four languages are spelled like the names in LanguageType, so "Settings/" +
        /// LanguageType.SPANISH is the key of the Spanish entry. A fifth language needs more than a
        /// row here: without entries of its own, LanguageNormalizer turns it into English and
        /// MyUtils formats its numbers as in English.
        /// </summary>
        public static string English => Get("Settings/English");
        public static string Spanish => Get("Settings/Spanish");
        public static string French => Get("Settings/French");
        public static string Portuguese => Get("Settings/Portuguese");
        public static string Music => Get("Settings/Music");
        public static string Sounds => Get("Settings/Sounds");
        public static string ON => Get("Settings/ON");
        public static string OFF => Get("Settings/OFF");
        public static string EVERYBODY => Get("Settings/EVERYBODY");
        public static string FRIENDS => Get("Settings/FRIENDS");
        public static string NONE => Get("Settings/NONE");
        public static string Challenges => Get("Settings/Challenges");
        public static string FriendshipNotifications => Get("Settings/FriendshipNotifications");
        public static string ReceivePrivateChats => Get("Settings/ReceivePrivateChats");
        /// <summary>
        /// PanelStackView passes this one, and not Login.Password, to its password field. The two
        /// have different keys and can be worded separately.
        /// </summary>
        public static string Password => Get("Settings/Password");
        public static string CHANGE => Get("Settings/CHANGE");
        /// <summary>
        /// OldPassword and NewPassword also begin the names of their errors, but with different
        /// endings, Incorrect for the old one and Invalid for the new one. Exchanging only Old and
        /// New in an error's key leads to no entry.
        /// </summary>
        public static string OldPassword => Get("Settings/OldPassword");
        public static string NewPassword => Get("Settings/NewPassword");
        public static string OldPasswordIncorrect => Get("Settings/OldPasswordIncorrect");
        public static string NewPasswordInvalid => Get("Settings/NewPasswordInvalid");
        public static string PasswordModified => Get("Settings/PasswordModified");
        public static string PasswordError => Get("Settings/PasswordError");
        public static string LOG_IN => Get("Settings/LOG_IN");
        public static string LOG_OUT => Get("Settings/LOG_OUT");
        public static string LINK => Get("Settings/LINK");
        public static string UNLINK => Get("Settings/UNLINK");
        public static string PublishFacebook => Get("Settings/PublishFacebook");
        /// <summary>
        /// Link and Unlink, each for Facebook and Google, make four entries with one pattern.
        /// Publishing doesn't follow the shorter name: PublishFacebook goes with
        /// MoreInfoPublishOnFacebook, which has an additional On.
        /// </summary>
        public static string MoreInfoLinkFacebook => Get("Settings/MoreInfoLinkFacebook");
        public static string MoreInfoUnlinkFacebook => Get("Settings/MoreInfoUnlinkFacebook");
        public static string MoreInfoLinkGoogle => Get("Settings/MoreInfoLinkGoogle");
        public static string MoreInfoUnlinkGoogle => Get("Settings/MoreInfoUnlinkGoogle");
        public static string MoreInfoPublishOnFacebook => Get("Settings/MoreInfoPublishOnFacebook");
        public static string SEE => Get("Settings/SEE");
        public static string SEE_IMPROVEMENTS => Get("Settings/SEE_IMPROVEMENTS");
        public static string LegalTerms => Get("Settings/LegalTerms");
        public static string PrivacyPolicy => Get("Settings/PrivacyPolicy");
        public static string Version => Get("Settings/Version");
        public static string Rules8Ball => Get("Settings/Rules8Ball");
        public static string Rules9Ball => Get("Settings/Rules9Ball");
        public static string RulesFrenchBiliards => Get("Settings/RulesFrenchBiliards");
        /// <summary>
        /// A string from the table like the others and not a Uri. A caller that needs an address
        /// has to parse it and be ready for a text that can't be parsed, as HelpPages does with
        /// Uri.TryCreate for its own pages.
        /// </summary>
        public static string UrlPrivacyPolicy => Get("Settings/UrlPrivacyPolicy");
        public static string UrlTermsAndConditions => Get("Settings/UrlTermsAndConditions");
    }

    /// <summary>
    /// Contains headings as well as short words for what can be done with an item, such as USE,
    /// SHOW and HIDE. The properties know nothing of the item, so its state has to decide which
    /// word is read.
    /// </summary>
    public static class Shop
    {
        public static string SHOP_TITLE => Get("Shop/SHOP_TITLE");
        public static string AVATAR_TITLE => Get("Shop/AVATAR_TITLE");
        public static string CHAT_TITLE => Get("Shop/CHAT_TITLE");
        public static string COINS_TITLE => Get("Shop/COINS_TITLE");
        public static string DESIGN_TITLE => Get("Shop/DESIGN_TITLE");
        /// <summary>
        /// C# doesn't allow the ampersand of the key in a name, so an underscore stands in its
        /// place. A direct call of Get needs the string with the ampersand.
        /// </summary>
        public static string VIP_PREMIUM_TITLE => Get("Shop/VIP&PREMIUM_TITLE");
        /// <summary>
        /// The beginnings ba8, ba9 and car each have a design title and a secondary one, six
        /// entries in all. The word secondary comes in the middle:
        /// "Shop/ba8_secondary_design_title".
        /// </summary>
        public static string ba8_design_title => Get("Shop/ba8_design_title");
        public static string ba9_design_title => Get("Shop/ba9_design_title");
        public static string car_design_title => Get("Shop/car_design_title");
        public static string ba8_secondary_design_title => Get("Shop/ba8_secondary_design_title");
        public static string ba9_secondary_design_title => Get("Shop/ba9_secondary_design_title");
        public static string car_secondary_design_title => Get("Shop/car_secondary_design_title");
        public static string USE => Get("Shop/USE");
        public static string SELECTED => Get("Shop/SELECTED");
        public static string DEACTIVATE => Get("Shop/DEACTIVATE");
        public static string SHOW => Get("Shop/SHOW");
        public static string HIDE => Get("Shop/HIDE");
        public static string DRAG => Get("Shop/DRAG");
        public static string SORT_PHRASES => Get("Shop/SORT_PHRASES");
        public static string PREVIEW => Get("Shop/PREVIEW");
        public static string preview_info => Get("Shop/preview_info");
        public static string LOADING_DESIGNS => Get("Shop/LOADING_DESIGNS");
        public static string ONLY_FOR_VIP => Get("Shop/ONLY_FOR_VIP");
        public static string PREMIUM_ADVICE_CHAT => Get("Shop/PREMIUM_ADVICE_CHAT");
        public static string PREMIUM_ADVICE_ELEMENTS => Get("Shop/PREMIUM_ADVICE_ELEMENTS");
        public static string not_enough_money => Get("Shop/not_enough_money");
        public static string ERROR_PURCHASE => Get("Shop/ERROR_PURCHASE");
        /// <summary>
        /// A successful purchase has a title beside it, but ERROR_PURCHASE above has none. A dialog
        /// that shows either result therefore needs a heading from elsewhere for the failure.
        /// </summary>
        public static string SUCCESS_PURCHASE => Get("Shop/SUCCESS_PURCHASE");
        public static string SUCCESS_PURCHASE_TITLE => Get("Shop/SUCCESS_PURCHASE_TITLE");
    }

    /// <summary>
    /// Underscores separate the words in most keys, hyphens in BUY-CHIPS and in those that begin
    /// with sprite. AVATAROMETER also exists in HomeButtons, and not_enough_money in Shop and
    /// MiniSlots, each time as a separate text.
    /// </summary>
    public static class Slots
    {
        public static string ask_return_to_home => Get("Slots/ask_return_to_home");
        public static string AVATAROMETER => Get("Slots/AVATAROMETER");
        public static string bet => Get("Slots/bet");
        public static string total_bet => Get("Slots/total_bet");
        public static string lines => Get("Slots/lines");
        public static string prize => Get("Slots/prize");
        public static string prizes_button => Get("Slots/prizes_button");
        public static string info_button => Get("Slots/info_button");
        public static string LATER_BUTTON => Get("Slots/LATER_BUTTON");
        /// <summary>
        /// In lower case, while BONUS_DESCRIPTION and BONUS_PRIZE below are in capitals. A key put
        /// together from bonus_ and a part of the other two names would have the wrong case.
        /// </summary>
        public static string bonus_title => Get("Slots/bonus_title");
        public static string BONUS_DESCRIPTION => Get("Slots/BONUS_DESCRIPTION");
        public static string BONUS_PRIZE => Get("Slots/BONUS_PRIZE");
        public static string BUY_CHIPS => Get("Slots/BUY-CHIPS");
        /// <summary>
        /// Several entries speak of free coins, this one in lower case and the others in capitals
        /// with words before or after. A search that ignores case is needed to see all of them
        /// before the wording is changed.
        /// </summary>
        public static string free_coins => Get("Slots/free_coins");
        public static string FREE_COINS_HOME_PANEL => Get("Slots/FREE_COINS_HOME_PANEL");
        public static string FREE_COINS_HOME_PANEL_BUTTON => Get("Slots/FREE_COINS_HOME_PANEL_BUTTON");
        public static string GET_FREE_COINS => Get("Slots/GET_FREE_COINS");
        public static string NEXT_FREE_COINS => Get("Slots/NEXT_FREE_COINS");
        public static string ONLY_FREE_COINS => Get("Slots/ONLY_FREE_COINS");
        public static string OPEN_CHEST => Get("Slots/OPEN_CHEST");
        public static string YOU_GOT_FREE_COINS => Get("Slots/YOU_GOT_FREE_COINS");
        /// <summary>
        /// Begins the name of level_up_prize below, and Winner has a LEVEL_UP of its own. The three
        /// are independent, so a new wording doesn't spread from one to another.
        /// </summary>
        public static string level_up => Get("Slots/level_up");
        public static string level_up_prize => Get("Slots/level_up_prize");
        public static string not_enough_money => Get("Slots/not_enough_money");
        public static string pos => Get("Slots/pos");
        public static string POSITION => Get("Slots/POSITION");
        /// <summary>
        /// The prefix prizetable_ is followed by the words prize_table, so both spellings occur in
        /// one key. The entry sprite_prizetable further down has the word at the end and isn't
        /// found by this prefix.
        /// </summary>
        public static string prizetable_prize_table => Get("Slots/prizetable_prize_table");
        public static string prizetable_line_combinations => Get("Slots/prizetable_line_combinations");
        public static string prizetable_combination_description => Get("Slots/prizetable_combination_description");
        public static string prizetable_wild_description => Get("Slots/prizetable_wild_description");
        public static string prizetable_scatter_description => Get("Slots/prizetable_scatter_description");
        public static string prizetable_scatter_multipliers => Get("Slots/prizetable_scatter_multipliers");
        public static string prizetable_bonus_description => Get("Slots/prizetable_bonus_description");
        public static string prizetable_bonus_bar_description => Get("Slots/prizetable_bonus_bar_description");
        public static string prizetable_jackpot_get_prize_1 => Get("Slots/prizetable_jackpot_get_prize_1");
        public static string prizetable_jackpot_get_prize_2 => Get("Slots/prizetable_jackpot_get_prize_2");
        /// <summary>
        /// The ending is the number, and only 3, 4 and 5 exist. Code that adds a count to
        /// "Slots/SCATTER_BET_" has to leave out smaller ones first.
        /// </summary>
        public static string SCATTER_BET_3 => Get("Slots/SCATTER_BET_3");
        public static string SCATTER_BET_4 => Get("Slots/SCATTER_BET_4");
        public static string SCATTER_BET_5 => Get("Slots/SCATTER_BET_5");
        /// <summary>
        /// Six keys have a hyphen after sprite, up to sprite-prizetable, where the names have an
        /// underscore. "Slots/sprite_back" would be another key than the one passed here.
        /// </summary>
        public static string sprite_back => Get("Slots/sprite-back");
        public static string sprite_bet => Get("Slots/sprite-bet");
        public static string sprite_fastgame => Get("Slots/sprite-fastgame");
        public static string sprite_lines => Get("Slots/sprite-lines");
        public static string sprite_prize => Get("Slots/sprite-prize");
        public static string sprite_prizetable => Get("Slots/sprite-prizetable");
        /// <summary>
        /// In the two tournament entries SPRITE comes last, in capitals and after an underscore.
        /// Neither a search for the beginning "sprite-" nor one in lower case finds them.
        /// </summary>
        public static string TOURNAMENT_CLOSE_TITLE_SPRITE => Get("Slots/TOURNAMENT_CLOSE_TITLE_SPRITE");
        public static string TOURNAMENT_OPEN_TITLE_SPRITE => Get("Slots/TOURNAMENT_OPEN_TITLE_SPRITE");
        public static string tournament_join => Get("Slots/tournament_join");
        public static string tournament_next => Get("Slots/tournament_next");
        /// <summary>
        /// Contained in the name of the next entry, which only adds the_ in front. Replace whole
        /// words when renaming one of them.
        /// </summary>
        public static string tournament_finished => Get("Slots/tournament_finished");
        public static string the_tournament_finished => Get("Slots/the_tournament_finished");
    }

    /// <summary>
    /// Fifty entries, numbered from 1 without gaps and without leading zeros. To pick one at
    /// random, build "Tips/TIP_" + n with n from 1 to 50; Random.Next(1, 51) gives that range, as
    /// its upper bound is excluded. An index that starts from 0 needs 1 added.
    /// </summary>
    public static class Tips
    {
        public static string TIP_1 => Get("Tips/TIP_1");
        public static string TIP_2 => Get("Tips/TIP_2");
        public static string TIP_3 => Get("Tips/TIP_3");
        public static string TIP_4 => Get("Tips/TIP_4");
        public static string TIP_5 => Get("Tips/TIP_5");
        public static string TIP_6 => Get("Tips/TIP_6");
        public static string TIP_7 => Get("Tips/TIP_7");
        public static string TIP_8 => Get("Tips/TIP_8");
        public static string TIP_9 => Get("Tips/TIP_9");
        /// <summary>
        /// From here the numbers have two digits. Sorted as text, TIP_10 comes before TIP_2, so an
        /// ordered list has to go by the number.
        /// </summary>
        public static string TIP_10 => Get("Tips/TIP_10");
        public static string TIP_11 => Get("Tips/TIP_11");
        public static string TIP_12 => Get("Tips/TIP_12");
        public static string TIP_13 => Get("Tips/TIP_13");
        public static string TIP_14 => Get("Tips/TIP_14");
        public static string TIP_15 => Get("Tips/TIP_15");
        public static string TIP_16 => Get("Tips/TIP_16");
        public static string TIP_17 => Get("Tips/TIP_17");
        public static string TIP_18 => Get("Tips/TIP_18");
        public static string TIP_19 => Get("Tips/TIP_19");
        public static string TIP_20 => Get("Tips/TIP_20");
        public static string TIP_21 => Get("Tips/TIP_21");
        public static string TIP_22 => Get("Tips/TIP_22");
        public static string TIP_23 => Get("Tips/TIP_23");
        public static string TIP_24 => Get("Tips/TIP_24");
        public static string TIP_25 => Get("Tips/TIP_25");
        public static string TIP_26 => Get("Tips/TIP_26");
        public static string TIP_27 => Get("Tips/TIP_27");
        public static string TIP_28 => Get("Tips/TIP_28");
        public static string TIP_29 => Get("Tips/TIP_29");
        public static string TIP_30 => Get("Tips/TIP_30");
        public static string TIP_31 => Get("Tips/TIP_31");
        public static string TIP_32 => Get("Tips/TIP_32");
        public static string TIP_33 => Get("Tips/TIP_33");
        public static string TIP_34 => Get("Tips/TIP_34");
        public static string TIP_35 => Get("Tips/TIP_35");
        public static string TIP_36 => Get("Tips/TIP_36");
        public static string TIP_37 => Get("Tips/TIP_37");
        public static string TIP_38 => Get("Tips/TIP_38");
        public static string TIP_39 => Get("Tips/TIP_39");
        public static string TIP_40 => Get("Tips/TIP_40");
        public static string TIP_41 => Get("Tips/TIP_41");
        public static string TIP_42 => Get("Tips/TIP_42");
        public static string TIP_43 => Get("Tips/TIP_43");
        public static string TIP_44 => Get("Tips/TIP_44");
        public static string TIP_45 => Get("Tips/TIP_45");
        public static string TIP_46 => Get("Tips/TIP_46");
        public static string TIP_47 => Get("Tips/TIP_47");
        public static string TIP_48 => Get("Tips/TIP_48");
        public static string TIP_49 => Get("Tips/TIP_49");
        /// <summary>
        /// The last one. A count of tips kept in code has to change together with this list: if it
        /// stays too small, new tips don't appear, and if it is too large, the built key has no
        /// entry.
        /// </summary>
        public static string TIP_50 => Get("Tips/TIP_50");
    }

    /// <summary>
    /// The platform ends the two names in lower case, mobile and web, while UPGRADE_UP is in
    /// capitals. Adding _mobile to the latter gives no key of this group.
    /// </summary>
    public static class UpgradeApp
    {
        public static string UPGRADE => Get("UpgradeApp/UPGRADE");
        public static string UPGRADE_UP => Get("UpgradeApp/UPGRADE_UP");
        public static string upgrade_up_mobile => Get("UpgradeApp/upgrade_up_mobile");
        public static string upgrade_up_web => Get("UpgradeApp/upgrade_up_web");
    }

    /// <summary>
    /// Several actions come in opposite pairs, such as ADD_AS_FRIEND with REMOVE_AS_FRIEND and
    /// BLOCK with UNBLOCK. Both words can be read at any time, so the caller has to look at the
    /// relationship between the players first.
    /// </summary>
    public static class UserProfile
    {
        public static string ACHIEVEMENTS => Get("UserProfile/ACHIEVEMENTS");
        public static string ADD_AS_FRIEND => Get("UserProfile/ADD_AS_FRIEND");
        public static string REMOVE_AS_FRIEND => Get("UserProfile/REMOVE_AS_FRIEND");
        public static string BLOCK => Get("UserProfile/BLOCK");
        public static string UNBLOCK => Get("UserProfile/UNBLOCK");
        /// <summary>
        /// The key has a space between its words, which becomes an underscore in the name. It is
        /// the only such key in this group; SEE_BLOCKED_USERS has underscores in the table too.
        /// </summary>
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
        /// <summary>
        /// Within this class the bare name Game means this string and hides the group Trans.Game.
        /// From outside the two can't be confused, since UserProfile.Game is a text and Trans.Game
        /// a class.
        /// </summary>
        public static string Game => Get("UserProfile/Game");
        public static string GENERAL => Get("UserProfile/GENERAL");
        /// <summary>
        /// The months by name, in the order of the year. MyUtils.DateToText reads month_1 to
        /// month_12 of MatchesList and not these, so a change here doesn't affect its dates.
        /// Without a number in the key, a caller has to map the month to its English name in lower
        /// case.
        /// </summary>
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
        /// <summary>
        /// The limits for blocked players and for friends each have a text and another one with
        /// _toast. The verb differs, reach here and reached for friends, so exchanging only blocked
        /// and friends in a key leads to no entry.
        /// </summary>
        public static string max_blocked_reach => Get("UserProfile/max_blocked_reach");
        public static string max_blocked_reach_toast => Get("UserProfile/max_blocked_reach_toast");
        public static string max_friends_reached => Get("UserProfile/max_friends_reached");
        public static string max_friends_reached_toast => Get("UserProfile/max_friends_reached_toast");
        public static string Medal => Get("UserProfile/Medal");
        public static string Month => Get("UserProfile/Month");
        public static string MONTHLY => Get("UserProfile/MONTHLY");
        public static string monthly_medals => Get("UserProfile/monthly_medals");
        public static string RANKINGS => Get("UserProfile/RANKINGS");
        /// <summary>
        /// PanelStackView passes it to its plain text field, beside the password field.
        /// </summary>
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

    /// <summary>
    /// The group is called "VIP Shop" with a space, for which the class name has an underscore. A
    /// key written as a string needs the space: "VIP Shop/days".
    /// </summary>
    public static class VIP_Shop
    {
        public static string VIP => Get("VIP Shop/VIP");
        public static string PREMIUM => Get("VIP Shop/PREMIUM");
        public static string FREE => Get("VIP Shop/FREE");
        public static string BECOME_VIP => Get("VIP Shop/BECOME_VIP");
        /// <summary>
        /// The partner of the text above for iOS. Its suffix is in capitals, while the explanations
        /// below have _ios, so one fixed suffix doesn't serve the whole group.
        /// </summary>
        public static string BECOME_VIP_IOS => Get("VIP Shop/BECOME_VIP_IOS");
        /// <summary>
        /// The next two entries add _no and _yes to this complete name. If the common part is
        /// renamed, all three keys have to change.
        /// </summary>
        public static string become_vip_to_remove_ads => Get("VIP Shop/become_vip_to_remove_ads");
        public static string become_vip_to_remove_ads_no => Get("VIP Shop/become_vip_to_remove_ads_no");
        public static string become_vip_to_remove_ads_yes => Get("VIP Shop/become_vip_to_remove_ads_yes");
        /// <summary>
        /// The underscore in front is in the key as well and doesn't replace another character.
        /// Without it the string would be "VIP Shop/month", which isn't among these keys.
        /// </summary>
        public static string _month => Get("VIP Shop/_month");
        /// <summary>
        /// The singular of days below. A caller that goes by MyUtils.IsSingular uses it for 1 and,
        /// in French and Portuguese, for 0 too.
        /// </summary>
        public static string day => Get("VIP Shop/day");
        public static string days => Get("VIP Shop/days");
        public static string bonus => Get("VIP Shop/bonus");
        public static string daily_coins => Get("VIP Shop/daily_coins");
        public static string monthly_bonus => Get("VIP Shop/monthly_bonus");
        public static string no_ads => Get("VIP Shop/no_ads");
        public static string vip_elements => Get("VIP Shop/vip_elements");
        public static string free_shops => Get("VIP Shop/free_shops");
        public static string friends => Get("VIP Shop/friends");
        public static string blocked => Get("VIP Shop/blocked");
        public static string limit_points => Get("VIP Shop/limit_points");
        public static string matches => Get("VIP Shop/matches");
        public static string public_chat => Get("VIP Shop/public_chat");
        public static string venues => Get("VIP Shop/venues");
        public static string unlimited => Get("VIP Shop/unlimited");
        public static string limited_by_level => Get("VIP Shop/limited_by_level");
        public static string free_access => Get("VIP Shop/free_access");
        /// <summary>
        /// Eight explanations have a partner for iOS: this one and those for noads, vipelements,
        /// friends, limitpoints, matches, public_chat and rooms. The other five, for achievements,
        /// dailycoins, monthlybonus, freeshops and blocked, exist once. Adding _ios to each key on
        /// that platform would therefore ask for some that aren't there.
        /// </summary>
        public static string explanation => Get("VIP Shop/explanation");
        public static string explanation_ios => Get("VIP Shop/explanation_ios");
        public static string explanation_achievements => Get("VIP Shop/explanation_achievements");
        /// <summary>
        /// The short name daily_coins above loses its underscore here, as do monthly_bonus, no_ads,
        /// vip_elements, free_shops and limit_points in their explanations, while public_chat keeps
        /// it. So "explanation_" and the short name make a key for friends, blocked, matches and
        /// public_chat, but not for those six.
        /// </summary>
        public static string explanation_dailycoins => Get("VIP Shop/explanation_dailycoins");
        public static string explanation_monthlybonus => Get("VIP Shop/explanation_monthlybonus");
        public static string explanation_noads => Get("VIP Shop/explanation_noads");
        public static string explanation_noads_ios => Get("VIP Shop/explanation_noads_ios");
        public static string explanation_vipelements => Get("VIP Shop/explanation_vipelements");
        public static string explanation_vipelements_ios => Get("VIP Shop/explanation_vipelements_ios");
        public static string explanation_freeshops => Get("VIP Shop/explanation_freeshops");
        public static string explanation_friends => Get("VIP Shop/explanation_friends");
        public static string explanation_friends_ios => Get("VIP Shop/explanation_friends_ios");
        public static string explanation_blocked => Get("VIP Shop/explanation_blocked");
        public static string explanation_limitpoints => Get("VIP Shop/explanation_limitpoints");
        public static string explanation_limitpoints_ios => Get("VIP Shop/explanation_limitpoints_ios");
        public static string explanation_matches => Get("VIP Shop/explanation_matches");
        public static string explanation_matches_ios => Get("VIP Shop/explanation_matches_ios");
        public static string explanation_public_chat => Get("VIP Shop/explanation_public_chat");
        public static string explanation_public_chat_ios => Get("VIP Shop/explanation_public_chat_ios");
        /// <summary>
        /// None of the short names above is rooms, and there is no explanation_venues. This entry
        /// can't be reached by adding the prefix to a short name.
        /// </summary>
        public static string explanation_rooms => Get("VIP Shop/explanation_rooms");
        public static string explanation_rooms_ios => Get("VIP Shop/explanation_rooms_ios");
    }

    /// <summary>
    /// The numbered places begin with 2, so "Winner/POSITION_" + place is a key for 2, 3 and 4
    /// only. The first place has to be dealt with before the key is built.
    /// </summary>
    public static class Winner
    {
        public static string COINS_WINNED => Get("Winner/COINS_WINNED");
        public static string DRAW => Get("Winner/DRAW");
        public static string LEVEL_UP => Get("Winner/LEVEL_UP");
        public static string MATCH_SUMMARY_TITLE => Get("Winner/MATCH_SUMMARY_TITLE");
        /// <summary>
        /// A win has two texts, this one and YOU_WON, but a defeat only YOU_LOSE. The caller has to
        /// know whether the winner is the one who looks at the screen.
        /// </summary>
        public static string PLAYER_WON => Get("Winner/PLAYER_WON");
        public static string POSITION_2 => Get("Winner/POSITION_2");
        public static string POSITION_3 => Get("Winner/POSITION_3");
        public static string POSITION_4 => Get("Winner/POSITION_4");
        public static string venue_unblocked => Get("Winner/venue_unblocked");
        public static string YOU_LOSE => Get("Winner/YOU_LOSE");
        public static string YOU_WON => Get("Winner/YOU_WON");
    }

    /// <summary>
    /// Words that aren't tied to a screen by their group. In BetDots and PointsDots the ending is
    /// joined on, while MatchesList writes Date_dots, so a search for "_dots" misses these two.
    /// </summary>
    public static class Words
    {
        public static string BetDots => Get("Words/BetDots");
        public static string LOADING => Get("Words/LOADING");
        public static string online => Get("Words/online");
        public static string PointsDots => Get("Words/PointsDots");
    }
}
