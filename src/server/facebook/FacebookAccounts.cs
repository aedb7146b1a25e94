/*
 * Lets players log in, register and link accounts by a Facebook token. Each request passes through
 * Check, which asks FacebookQuestions for the token's profile and runs the rest of the handler
 * only once there is one. The handlers then look for the linked account with FindOwner and answer
 * by LetIn, Create or Link, while Deny sends refusals. The links are in the facebook_accounts
 * table, whose unique columns keep one account to one profile and the reverse.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Facebook;

/// <summary>
/// Accounts that players can log in to with a Facebook profile. Clients only send a token; Facebook says whose it is.
/// </summary>
sealed class FacebookAccounts(GameServer server, Registration registration, FacebookQuestions questions, Database database)
    : IFeature
{
    /// <summary>
    /// As the account is the primary key and both other columns are unique, an insert that would
    /// give an account a second profile, or a profile a second account, conflicts. Link relies on
    /// that. The invitations' key keeps a recipient from counting twice for the same account.
    /// </summary>
    internal const string Tables =
        """
        CREATE TABLE facebook_accounts (
            account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE,
            profile TEXT NOT NULL UNIQUE, business_token TEXT NOT NULL UNIQUE);
        CREATE TABLE facebook_invitations (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, recipient TEXT NOT NULL,
            PRIMARY KEY (account, recipient)) WITHOUT ROWID;
        """;

    static readonly Encripter Encripter = new();

    public void Register(Requests requests)
    {
        requests.OnZone<FacebookBrowserLogin>(ExtensionRequestTypes.LOGIN_FACEBOOK_REQUEST, LogIn);
        requests.OnZone<FacebookRegisterInfo>(ExtensionRequestTypes.REGISTER_FACEBOOK_REQUEST, Register);
        requests.OnZone<UserIdByFacebookAccessToken>(ExtensionRequestTypes.USER_BY_FACEBOOK_ACCOUNT, TellOwner);
        requests.OnZone<BindFacebookAccountInfo>(ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT, Bind);
    }

    /// <summary>
    /// An account without a linked profile gets an empty business token.
    /// </summary>
    public void OnLogin(Session session, LoginResult answer)
    {
        answer.Facebook = questions.Application;
        answer.FacebookBusinessToken = database.Query(
            "SELECT business_token FROM facebook_accounts WHERE account = ?1", row => row.GetString(0), session.Account?.Id)
            .FirstOrDefault("");
    }

    void LogIn(Session session, FacebookBrowserLogin request) => Check(session, request.AccessToken, profile =>
    {
        if (FindOwner(profile) is { } owner)
        {
            LetIn(session, owner);
            return;
        }
        // Nobody owns the profile yet, so the client may register. It gets its access token back,
        // and Register has that checked again instead of relying on this answer.
        session.Respond(ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE, new FacebookRegisterInfo
        {
            FacebookId = profile.Id,
            Email = request.Email,
            AccessToken = request.AccessToken,
        });
    });

    void Register(Session session, FacebookRegisterInfo request) => Check(session, request.AccessToken, profile =>
    {
        // The player may have registered on another computer a moment ago.
        if (FindOwner(profile) is { } owner)
        {
            LetIn(session, owner);
            return;
        }
        session.Respond(ExtensionRequestTypes.REGISTER_RESPONSE, Create(session, request, profile));
    }, ExtensionRequestTypes.REGISTER_FACEBOOK_DENIED_RESPONSE);

    /// <summary>
    /// Returns the answer without Data if no account was made. An invalid name is refused before
    /// the transaction begins.
    /// </summary>
    RegisterResponse Create(Session session, FacebookRegisterInfo request, FacebookProfile profile)
    {
        if (!PlayerName.IsValid(request.Username)) return new() { Code = RegistrationAnswer.USERNAME_OR_EMAIL_ERROR };
        var answer = new RegisterResponse();
        // The account, its link and its token are made in one transaction, as an account without
        // the link couldn't be found by this profile at the next log-in.
        database.InTransaction(() =>
        {
            var account = registration.Create(
                session, answer, request.Sex, new() { language = request.Language }, request.Username, country: request.CountryCode);
            // The answer was handed to registration.Create as well, so it is returned as that call
            // left it.
            if (account == null) return;
            Link(account.Id, profile);
            answer.Data = Encripter.Encode(server.Accounts.IssueToken(account));
        });
        return answer;
    }

    /// <summary>
    /// Answers with an empty UserId if no account is linked to the profile, as a null id is
    /// formatted as an empty text.
    /// </summary>
    void TellOwner(Session session, UserIdByFacebookAccessToken request) => Check(session, request.FacebookAccessToken, profile =>
        session.Respond(ExtensionRequestTypes.USER_BY_FACEBOOK_ACCOUNT, new UserIdByFacebookAccessToken
        {
            FacebookAccessToken = request.FacebookAccessToken,
            UserId = $"{FindOwner(profile)?.Id}",
        }));

    /// <summary>
    /// Links the player's account to a profile. A profile that is linked to another account logs in to that one instead.
    /// </summary>
    void Bind(Session session, BindFacebookAccountInfo request) => Check(session, request.FacebookAccessToken, profile =>
    {
        long account = session.Account!.Id;
        if (FindOwner(profile) is { } owner && owner.Id != account)
        {
            LetIn(session, owner);
            return;
        }
        // Link does nothing if the account already has a profile, so only the second search shows
        // whether it worked. If account 7 is linked to profile A and asks for B, the insert is
        // ignored, B still has no owner, and the player is denied. Asking for A again succeeds.
        Link(account, profile);
        if (FindOwner(profile) == null)
        {
            Deny(session, LoginCode.LOGIN_ERROR_BAD_CREDENTIAL);
            return;
        }
        var answer = new BindFacebookAccountResponse { FacebookBusinessToken = profile.BusinessToken };
        session.Respond(ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT, answer);
    });

    /// <summary>
    /// Sends the owner's name and a new session token. The current session isn't switched to that
    /// account here. A closed account gets a refusal instead of a token.
    /// </summary>
    void LetIn(Session session, Account owner)
    {
        if (server.Accounts.IsClosed(owner))
        {
            Deny(session, LoginCode.LOGIN_ERROR_USER_DISABLED);
            return;
        }
        session.Respond(ExtensionRequestTypes.LOGIN_FACEBOOK_ALLOWED_RESPONSE, new FacebookBrowserLogin
        {
            Name = owner.Name,
            EncodedSessionToken = Encripter.Encode(server.Accounts.IssueToken(owner)),
        });
    }

    /// <summary>
    /// Runs the handler only with a confirmed profile. The denial is the command by which refusals
    /// are sent, so that a client that registers gets another one than a client that logs in.
    /// </summary>
    void Check(
        Session session, string token, Action<FacebookProfile> confirmed,
        string denial = ExtensionRequestTypes.LOGIN_FACEBOOK_DENIED_RESPONSE) =>
        questions.Ask(session, 1, facebook => facebook.FindProfile(token), (profile, problem) =>
        {
            // No profile and no problem means that Facebook answered but the token isn't valid for
            // this application. Otherwise the problem is already a code for the client, such as
            // the one for too many requests. An error in the handler itself is also answered, as
            // unexpected.
            if (profile == null) Deny(session, problem.Length > 0 ? problem : LoginCode.LOGIN_ERROR_BAD_CREDENTIAL, denial);
            else if (!server.Guard(() => confirmed(profile))) Deny(session, LoginCode.LOGIN_ERROR_UNEXPECTED, denial);
        });

    static void Deny(
        Session session, string code, string denial = ExtensionRequestTypes.LOGIN_FACEBOOK_DENIED_RESPONSE) =>
        session.Respond(denial, new FacebookDeniedResponse { Code = code });

    /// <summary>
    /// Finds the account of a profile, by the player's id or by the business token. The id differs between the applications of a
    /// business, and the token changes when an application joins one. So either is enough, and both are updated.
    /// </summary>
    Account? FindOwner(FacebookProfile profile)
    {
        // The query gives 0 when no row matches, which is taken as no owner.
        long account = database.Query(
            "SELECT account FROM facebook_accounts WHERE profile = ?1 OR business_token = ?2", row => row.GetInt64(0),
            profile.Id, profile.BusinessToken).FirstOrDefault();
        if (account == 0) return null;
        // The update is skipped if it would break a unique column. If account 3 has this id and
        // account 8 this business token, neither row can take both values, so both stay as they
        // are and the one found first counts.
        database.Execute(
            "UPDATE OR IGNORE facebook_accounts SET profile = ?2, business_token = ?3 WHERE account = ?1",
            account, profile.Id, profile.BusinessToken);
        return server.Accounts.FindMeant($"{account}", "");
    }

    /// <summary>Links an account to a profile, unless it is linked to another one.</summary>
    void Link(long account, FacebookProfile profile) => database.Execute(
        "INSERT OR IGNORE INTO facebook_accounts (account, profile, business_token) VALUES (?1, ?2, ?3)",
        account, profile.Id, profile.BusinessToken);
}
