using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>
/// Lets players choose a name, an e-mail address and a password for their account. The account keeps all it has.
/// </summary>
sealed class Credentials(GameServer server, Database database) : IFeature
{
    static readonly Encripter Encripter = new();

    public void Register(Requests requests)
    {
        requests.OnZone<ChangeUsernameRequest>(ExtensionRequestTypes.DEFINE_USER_NAME, DefineName);
        requests.OnZone<BindEmailAccountToGuest>(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST, NameAndSecure);
        requests.OnZone<ConfirmAccountEmailInfo>(ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD, Secure);
        requests.OnZone<ChangePasswordRequest>(ExtensionRequestTypes.CHANGE_PASSWORD_REQUEST, ChangePassword);
        requests.OnZone<SelectSexRequest>(ExtensionRequestTypes.DEFINE_USER_GENDER, (session, request) => session.Respond(
            DefineSex(session, request) ? ExtensionRequestTypes.AVATAR_RESET : ExtensionRequestTypes.DEFINE_USER_GENDER_ERROR));
        // A player who has chosen before keeps that choice, and gets the same answer.
        requests.OnZone<SelectSexRequest>(ExtensionRequestTypes.SELECT_SEX_REQUEST, (session, request) =>
        {
            DefineSex(session, request);
            session.Respond(ExtensionRequestTypes.SELECT_SEX_RESPONSE);
        });
    }

    /// <summary>Players can choose a name once, and not in a room, where the others know them by the old one.</summary>
    static bool MayBeNamed(Session session) => PlayerName.IsGuest(session.Account!.Name) && session.Room == null;

    void DefineName(Session session, ChangeUsernameRequest request)
    {
        string name = request.NewUsername;
        bool isNamed = MayBeNamed(session) && PlayerName.IsValid(name) && server.Accounts.Rename(session.Account!, name);
        if (isNamed)
        {
            session.Rename(name);
            session.Respond(ExtensionRequestTypes.DEFINE_USER_NAME, request);
            server.Directory.Announce(session.Account!.Id);
        }
        else
        {
            session.Respond(ExtensionRequestTypes.DEFINE_USER_NAME_ERROR);
        }
    }

    void NameAndSecure(Session session, BindEmailAccountToGuest request)
    {
        var answer = new BindEmailAccountToGuestResponse { Username = request.Username, Email = request.Email };
        var account = session.Account!;
        if (!MayBeNamed(session))
        {
            answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
            session.Respond(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST, answer);
            return;
        }
        Secure(session, answer, request.Username, request.Email, request.Password, token =>
        {
            if (token != null)
            {
                session.Rename(request.Username);
                server.Players.DefineSex(account.Id, request.Gender, request.Face);
                server.Directory.Announce(account.Id);
            }
            answer.EncodedSessionToken = token ?? "";
            session.Respond(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST, answer);
        });
    }

    void Secure(Session session, ConfirmAccountEmailInfo request)
    {
        var answer = new BindEmailAndPasswordResponse { Username = session.Account!.Name, Email = request.Email };
        Secure(session, answer, null, request.Email, request.Password, token =>
        {
            answer.EncodedSessionToken = token ?? "";
            session.Respond(ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD_RESPONSE, answer);
        });
    }

    /// <param name="name">The new name; null keeps the current one.</param>
    /// <param name="finish">Called with a new encoded token, or with null when the answer contains an error.</param>
    void Secure(
        Session session, RegistrationAnswer answer, string? name, string email, string password, Action<string?> finish)
    {
        if (Registration.Refuses(session, server.Accounts, answer, name, email, password))
        {
            finish(null);
            return;
        }
        var account = session.Account!;
        server.WorkOut(session, () => PasswordHash.Of(password), hash =>
        {
            string? token = null;
            server.Guard(() => token = database.InTransaction(() =>
                // The player may have joined a match meanwhile.
                (name == null || MayBeNamed(session)) && server.Accounts.Secure(account, name ?? account.Name, email, hash)
                    ? Encripter.Encode(server.Accounts.IssueToken(account)) : null));
            // The name or address was taken meanwhile, the account has an address already, or the disk is full.
            if (token == null && !Registration.Refuses(session, server.Accounts, answer, name, email, password))
                answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
            finish(token);
        });
    }

    void ChangePassword(Session session, ChangePasswordRequest request)
    {
        var account = session.Account!;
        if (!PlayerPassword.IsValid(request.NewPassword) || server.Accounts.FindPassword(account.Id) is not { } current)
        {
            session.Respond(ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE, new ChangePasswordResponse());
            return;
        }
        // Count these attempts too: otherwise a person at somebody else's open client could guess passwords without limit.
        var tries = session.Origin.PasswordTries;
        if (!tries.MayTry(account.Name, out int secondsToWait))
        {
            session.Respond(
                ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE, new ChangePasswordResponse { WaitSeconds = secondsToWait });
            return;
        }
        server.WorkOut(session, Change, hash =>
        {
            if (!server.Accounts.IsPassword(account.Id, current)) hash = null;
            var answer = new ChangePasswordResponse { StatusResponse = hash != null };
            if (hash != null)
            {
                tries.Forget(account.Name);
                answer.NewEncodedSessionToken = database.InTransaction(() =>
                {
                    server.Accounts.ChangePassword(account.Id, hash);
                    return Encripter.Encode(server.Accounts.IssueToken(account));
                });
            }
            session.Respond(ExtensionRequestTypes.CHANGE_PASSWORD_RESPONSE, answer);
        }, pause: tries.Pause);

        PasswordHash? Change() => current.Matches(request.CurrentPassword) ? PasswordHash.Of(request.NewPassword) : null;
    }

    bool DefineSex(Session session, SelectSexRequest request)
    {
        bool isDefined = server.Players.DefineSex(session.Account!.Id, request.Sex, request.Face);
        if (isDefined) server.Directory.Announce(session.Account.Id);
        return isDefined;
    }
}
