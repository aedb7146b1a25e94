/*
 * Names each message between client and server by a short string, grouped by feature. Many
 * requests end in "r" and their answers in "x", as "Pir" and "Pix" do, but the exceptions mean
 * that a code has to be looked up, not derived. NeedAccount collects request codes from these same
 * constants and compares them ordinally, so "cr" wouldn't match "Cr". The compiler copies a
 * constant's value into the code that uses it, so after a change both sides must be rebuilt. A new
 * request that requires an account must also be added to NeedAccount.
 */
namespace Zorvanta.Contract;

/// <summary>
/// The command codes of every request and answer between the game and its server. Requests and answers share one code
/// space, and a code's case matters.
/// </summary>
public static class ExtensionRequestTypes
{
    // Connection
    public const string KEEP_ALIVE = "Z";
    /// <summary>
    /// This pair shows the usual pattern: "Dt" is the shared stem, "r" marks the request and "x"
    /// the answer.
    /// </summary>
    public const string SERVER_DATETIME_REQUEST = "Dtr";
    public const string SERVER_DATETIME_RESPONSE = "Dtx";
    /// <summary>
    /// Begins with a small letter, unlike its neighbours. "Sdx" would be a different code.
    /// </summary>
    public const string SERVER_DISCONNECT_USER_RESPONSE = "sdx";
    public const string PLAYER_ENTER_BACKGROUND = "Penb";
    public const string PLAYER_EXIT_BACKGROUND = "Pexb";
    /// <summary>
    /// No request constant in this class pairs with this answer.
    /// </summary>
    public const string IS_SERVER_UNDER_MAINTENANCE_RESPONSE = "Sumanx";

    // Match
    public const string GAME_ACTION = "G";
    public const string GAME_SERVER_ACTION = "H";
    public const string GAME_SIMULATE_ACTION = "S";
    public const string GAME_REQUEST_LOST_ACTIONS = "LA";
    /// <summary>
    /// Answers "LA", though the two codes have no letter in common.
    /// </summary>
    public const string GAME_RESPONSE_LOST_ACTIONS = "T";
    public const string GAME_INITIAL_ACTION_REQUEST = "IAr";
    /// <summary>
    /// Belongs to NeedAccount, so a player without an account can't enter a match with it. The
    /// status request below isn't in that set.
    /// </summary>
    public const string REQUEST_ENTER_MATCH = "EM";
    public const string REQUEST_MATCH_STATUS = "MS";
    /// <summary>
    /// The request's two letters in reverse: "MS" asks and "SM" answers. Swapping them still
    /// compiles.
    /// </summary>
    public const string RESPONSE_MATCH_STATUS = "SM";
    public const string REQUEST_CONNECTION_STATUS = "Q";
    public const string RESPONSE_CONNECTION_STATUS = "W";
    /// <summary>
    /// Named a request although it ends in "x", so the last letter doesn't reliably give a
    /// message's direction.
    /// </summary>
    public const string MATCH_RESULT_REQUEST = "MRx";
    public const string MATCH_QUIT_PLAYER = "Qtp";
    public const string DRAW_PROPOSE_REQUEST = "Dpr";
    public const string DRAW_PROPOSE_RESPONSE = "Dpx";
    /// <summary>
    /// Proposing and rejecting a draw each have a response code with the same stem, "Dpx" and
    /// "Drx". Accepting has none: there is no "Dax".
    /// </summary>
    public const string DRAW_ACCEPT_REQUEST = "Dar";
    public const string DRAW_REJECT_REQUEST = "Drr";
    public const string DRAW_REJECT_RESPONSE = "Drx";
    public const string MATH_FINISHED_WITH_DRAW_RESPONSE = "Mfdx";
    public const string MATCH_ENDED_RESPONSE = "Mex";
    public const string MATCH_CHEAT_RESPONSE = "MCx";

    // Account and session
    public const string REGISTER = "R";
    public const string REGISTER_RESPONSE = "Rx";
    public const string REGISTER_GUEST = "Rguestr";
    public const string REGISTER_GUEST_RESPONSE = "Rguestx";
    /// <summary>
    /// Unlike the binding of an e-mail address to a guest below, this request has a separate code
    /// for its answer, "Cemx".
    /// </summary>
    public const string BIND_EMAIL_AND_PASSWORD = "Cemr";
    public const string BIND_EMAIL_AND_PASSWORD_RESPONSE = "Cemx";
    /// <summary>
    /// Serves both directions: BindEmailAccountToGuest is the request's body and
    /// BindEmailAccountToGuestResponse the answer's. Only the direction tells which of the two to
    /// read.
    /// </summary>
    public const string BIND_EMAIL_ACCOUNT_TO_GUEST = "Bcctg";
    /// <summary>
    /// Its body holds a Facebook access token and is therefore marked IConfidential, which
    /// restricts it to encrypted or local connections.
    /// </summary>
    public const string BIND_FACEBOOK_ACCOUNT = "BFaccr";
    public const string USER_BY_FACEBOOK_ACCOUNT = "GtFaccr";
    public const string AVATAR_RESET = "Avrt";
    public const string SAVE_SETTINGS_REQUEST = "Ssr";
    public const string CHANGE_PASSWORD_REQUEST = "Cwr";
    public const string CHANGE_PASSWORD_RESPONSE = "Cwx";
    public const string CHANGE_PLAYER_COUNTRY_REQUEST = "Ccr";
    public const string LOGIN_FACEBOOK_REQUEST = "LFr";
    /// <summary>
    /// The outcome is in the code itself: "RFr" has "RFax" for allowed and "RFdx" for denied. The
    /// log-in request "LFr" follows the same scheme, so a receiver has to handle both codes of a
    /// pair.
    /// </summary>
    public const string REGISTER_FACEBOOK_ALLOWED_RESPONSE = "RFax";
    public const string REGISTER_FACEBOOK_DENIED_RESPONSE = "RFdx";
    public const string REGISTER_FACEBOOK_REQUEST = "RFr";
    public const string LOGIN_FACEBOOK_ALLOWED_RESPONSE = "LFax";
    public const string LOGIN_FACEBOOK_DENIED_RESPONSE = "LFdx";
    public const string INVITE_FACEBOOK_REQUEST = "Finrq";
    public const string INVITED_FACEBOOK_BY_GAME_REQUEST = "IFbgrq";
    public const string SYNC_SESSION_PLAYER_REQUEST = "SyncPr";
    /// <summary>
    /// Lacks the "c" of its request: "SyncPr" goes with "SynPx", not with "SyncPx".
    /// </summary>
    public const string SYNC_SESSION_PLAYER_RESPONSE = "SynPx";
    public const string SELECT_SEX_REQUEST = "Slsr";
    public const string SELECT_SEX_RESPONSE = "Slsx";
    public const string DEFINE_USER_GENDER = "Dugr";
    /// <summary>
    /// The request's code with "err" added, so "Dugr" becomes "Dugrerr". The error for the user
    /// name is formed alike. A test by prefix would take the error for the request.
    /// </summary>
    public const string DEFINE_USER_GENDER_ERROR = "Dugrerr";
    public const string DEFINE_USER_NAME = "Dfun";
    public const string DEFINE_USER_NAME_ERROR = "Dfunerr";

    // Players and profiles
    public const string PLAYERS_INFO_REQUEST = "Pir";
    public const string PLAYERS_INFO_BY_USERNAME_REQUEST = "Piur";
    public const string PLAYERS_INFO_RESPONSE = "Pix";
    public const string PLAYERS_IDS_NAME_MATCH_REQUEST = "Pmr";
    public const string PLAYERS_IDS_NAME_MATCH_RESPONSE = "Pmx";
    public const string ONLINE_PLAYER_LIST_REQUEST = "Por";
    public const string ONLINE_PLAYER_LIST_RESPONSE = "Pox";
    public const string ONLINE_PLAYER_COUNT_REQUEST = "Pcr";
    public const string ONLINE_PLAYER_COUNT_RESPONSE = "Pcx";
    public const string PLAYERS_IN_GAME_REQUEST = "Pgr";
    public const string PLAYERS_IN_GAME_RESPONSE = "Pgx";
    public const string PLAYERS_IN_SIGHT_REQUEST = "Pvr";
    public const string PLAYERS_IN_SIGHT_RESPONSE = "Pvx";
    public const string HIGHSCORE_REQUEST = "Sr";
    public const string HIGHSCORE_RESPONSE = "Sx";
    public const string USER_RANKING_REQUEST = "URr";
    public const string USER_RANKING_RESPONSE = "URx";
    public const string USER_FRIEND_REQUEST = "Fgr";
    public const string USER_FRIEND_RESPONSE = "Fgx";
    public const string ADD_FRIEND_REQUEST = "Far";
    public const string REMOVE_FRIEND_REQUEST = "Frr";
    public const string FRIEND_NOTICE = "Fnx";
    public const string BLOCK_PLAYERS_REQUEST = "Blr";
    public const string UNBLOCK_PLAYERS_REQUEST = "UBlr";
    public const string REPORT_PLAYER_REQUEST = "Rpr";
    public const string UPDATE_PLAYER_STATUS_REQUEST = "Psr";

    // Lobby
    public const string LIMBO = "L";
    /// <summary>
    /// Not in NeedAccount, although LIMBO is: the account check covers entering but not leaving.
    /// </summary>
    public const string LIMBO_EXIT = "X";
    public const string MATCHES_LIST_REQUEST = "Mr";
    public const string MATCHES_LIST_RESPONSE = "Mx";
    public const string MATCHES_INFO_REQUEST = "Mir";
    public const string MATCHES_INFO_RESPONSE = "Mix";
    public const string RUNNING_MATCHES_COUNT_REQUEST = "Rmr";
    public const string RUNNING_MATCHES_COUNT_RESPONSE = "Rmx";
    public const string VENUE_PLAYERS_REQUEST = "Vpr";
    public const string VENUE_PLAYERS_RESPONSE = "Vpx";
    public const string RATE_ON_ANDROID = "RoAn";
    public const string RATE_ON_IOS = "Roios";
    public const string BAR_RATE_OPINION = "BRaop";

    // Chat, challenges and quick phrases
    public const string CHAT_MATCH_REQUEST = "Cmr";
    public const string CHAT_MATCH_RESPONSE = "Cmx";
    public const string CHAT_PRIVATE_REQUEST = "Cpr";
    public const string CHAT_PRIVATE_RESPONSE = "Cpx";
    /// <summary>
    /// Clients can only count on a confirmation if LoginResult.ConfirmsMessages is true, because
    /// older servers don't confirm private messages.
    /// </summary>
    public const string CHAT_PRIVATE_CONFIRMED = "Cpcf";
    public const string CHAT_PRIVATE_REFUSED = "Cprf";
    public const string CHAT_PUBLIC_REQUEST = "Vr";
    public const string CHAT_PUBLIC_RESPONSE = "Vx";
    public const string UPDATE_SORT_PHRASES_REQUEST = "Spr";
    public const string CHALLENGE_PLAYER_REQUEST = "Cplr";
    public const string CHALLENGE_CUSTOM_REQUEST = "Cctr";
    public const string CHALLENGE_REMATCH_REQUEST = "Crmctr";
    public const string CHALLENGE_PLAYER_RESPONSE = "Cplx";
    public const string CHALLENGE_CONFIRM_REQUEST = "Ccfr";
    public const string CHALLENGE_CONFIRM_RESPONSE = "Ccfx";
    public const string CHALLENGE_REJECTED_RESPONSE = "Crjx";
    public const string CHALLENGE_REJECTED_REQUEST = "Crjr";
    /// <summary>
    /// Named a response but ends in "r", and differs from "Crjx", the rejected response above. The
    /// two aren't interchangeable.
    /// </summary>
    public const string CHALLENGE_PLAYER_REJECT_RESPONSE = "Chprr";
    public const string CHALLENGE_USER_NOT_ACCEPT_REMATCH_REQUEST = "Cunarr";
    public const string CHALLENGE_USER_NOT_ACCEPT_REMATCH_RESPONSE = "Cunarx";

    // Economy
    public const string CHECKOUT_REQUEST = "Cr";
    public const string CHECKOUT_RESPONSE = "Cx";
    public const string UPDATE_ACTIVE_PRODUCT_REQUEST = "Par";
    public const string CARDS_SEEN_REQUEST = "Csnr";
    public const string MAX_DAILY_POINTS_REACHED = "MDpx";
    public const string USER_ADS_DATA = "Uadts";
    public const string DAY_BEGINS = "Dybgx";
    public const string BECOME_VIP_REQUEST = "Bvipr";
    public const string VIP_BONUS_DUE_SUBSCRIPTION_UPDATE = "VBsux";
    public const string REQUEST_USER_GIFT = "Regft";
    public const string OPEN_USER_GIFT = "Opgft";
    public const string VIRTUAL_STORE = "VrtSt";

    // Avatars
    public const string AVATAR_SAVE_REQUEST = "Ar";

    // Slot machines
    public const string BET_ON_MINISLOTS_REQUEST = "BmnR";
    /// <summary>
    /// Pairs with "BmnR", whose capital "R" is part of the code: "Bmnr" would match nothing here.
    /// </summary>
    public const string BET_ON_MINISLOTS_RESPONSE = "Bmnx";
    /// <summary>
    /// Shares no stem with its request "BmnR", while the error for the super slots, "BossEr", is
    /// simply "Boss" with "Er" added.
    /// </summary>
    public const string BET_ON_MINISLOTS_ERROR = "QMsEr";
    public const string GET_FREE_COINS_SUPERSLOTS_REQUEST = "Grcns";
    public const string BET_ON_SUPERSLOTS_REQUEST = "Boss";
    public const string BET_ON_SUPERSLOTS_ERROR = "BossEr";
    public const string SUPERSLOTS_STATUS = "Slsts";
    public const string EXCHANGE_SUPERSLOTS_BONUS_REQUEST = "SlExmsx";
    /// <summary>
    /// Adds "Er" to the whole request code, "x" included. The mini slots' error further down drops
    /// the "x" instead: "Exmsx" becomes "ExmsEr".
    /// </summary>
    public const string EXCHANGE_SUPERSLOTS_BONUS_ERROR = "SlExmsxEr";
    public const string EXCHANGE_SUPERSLOTS_VENUE_BONUS_REQUEST = "SlvExmsx";
    public const string ENTER_SUPERSLOTS_VENUE = "entvExmsx";
    /// <summary>
    /// Names the exit from the venue and not a failure, in spite of the ending "Er", so errors
    /// can't be recognised by that ending.
    /// </summary>
    public const string EXIT_SUPERSLOTS_VENUE = "exExmsxEr";
    public const string SUPERSLOTS_TOURNAMENT_STATUS = "Bosltntm";
    public const string SUPERSLOTS_TOURNAMENT_FINISHED = "Bosltntfdsm";
    public const string EXCHANGE_MINISLOTS_BONUS_REQUEST = "Exmsx";
    /// <summary>
    /// The usual endings are reversed here: the request is "Exmsx" and the answer "Exmsr".
    /// </summary>
    public const string EXCHANGE_MINISLOTS_BONUS_RESPONSE = "Exmsr";
    public const string EXCHANGE_MINISLOTS_BONUS_ERROR = "ExmsEr";
    public const string EXCHANGE_MINISLOTS_RED_BONUS_REQUEST = "Erxmsx";
    /// <summary>The answer to a successful exchange of the red bonus, although the code looks like that of an error.</summary>
    public const string EXCHANGE_MINISLOTS_RED_BONUS_RESPONSE = "ErxmsEr";
    /// <summary>
    /// Apart from its "r" in third place this equals "Exmsr", the answer to a successful exchange
    /// of the ordinary bonus. A slip of one letter would turn failure into success.
    /// </summary>
    public const string EXCHANGE_MINISLOTS_RED_BONUS_ERROR = "Exrmsr";
    /// <summary>
    /// Begins like the mini slots' betting error "QMsEr", so the two are told apart only by what
    /// follows "QMs".
    /// </summary>
    public const string QUERY_MINISLOTS_USER_SHARE_STATUS = "QMsJ";

    /// <summary>The requests that need an account. Without one, clients don't send them and the server ignores them.</summary>
    public static readonly IReadOnlySet<string> NeedAccount = new HashSet<string>
    {
        REQUEST_ENTER_MATCH,
        USER_BY_FACEBOOK_ACCOUNT, BIND_FACEBOOK_ACCOUNT, INVITE_FACEBOOK_REQUEST, INVITED_FACEBOOK_BY_GAME_REQUEST,
        BIND_EMAIL_AND_PASSWORD, BIND_EMAIL_ACCOUNT_TO_GUEST, SAVE_SETTINGS_REQUEST, CHANGE_PASSWORD_REQUEST,
        CHANGE_PLAYER_COUNTRY_REQUEST, SYNC_SESSION_PLAYER_REQUEST, SELECT_SEX_REQUEST, DEFINE_USER_GENDER, DEFINE_USER_NAME,
        ADD_FRIEND_REQUEST, REMOVE_FRIEND_REQUEST, BLOCK_PLAYERS_REQUEST, UNBLOCK_PLAYERS_REQUEST, REPORT_PLAYER_REQUEST,
        UPDATE_PLAYER_STATUS_REQUEST,
        LIMBO, RATE_ON_ANDROID, RATE_ON_IOS, BAR_RATE_OPINION,
        CHAT_MATCH_REQUEST, CHAT_PRIVATE_REQUEST, CHAT_PUBLIC_REQUEST, UPDATE_SORT_PHRASES_REQUEST, CHALLENGE_PLAYER_REQUEST,
        CHALLENGE_CUSTOM_REQUEST, CHALLENGE_REMATCH_REQUEST, CHALLENGE_CONFIRM_REQUEST, CHALLENGE_REJECTED_REQUEST,
        CHALLENGE_USER_NOT_ACCEPT_REMATCH_REQUEST,
        CHECKOUT_REQUEST, UPDATE_ACTIVE_PRODUCT_REQUEST, CARDS_SEEN_REQUEST, BECOME_VIP_REQUEST, REQUEST_USER_GIFT,
        OPEN_USER_GIFT,
        AVATAR_SAVE_REQUEST,
        BET_ON_MINISLOTS_REQUEST, EXCHANGE_SUPERSLOTS_VENUE_BONUS_REQUEST, EXCHANGE_MINISLOTS_BONUS_REQUEST,
        EXCHANGE_MINISLOTS_RED_BONUS_REQUEST,
    };
}
