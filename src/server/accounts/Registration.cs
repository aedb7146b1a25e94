using System.Security.Cryptography;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Creates accounts. Clients log in to them afterwards.</summary>
sealed class Registration(GameServer server, Database database) : IFeature
{
    /// <summary>
    /// After so many taken e-mail addresses from one origin its requests are refused: somebody is probing for accounts.
    /// </summary>
    const int MostTakenAddresses = 20;

    /// <summary>
    /// How many accounts one origin can create. Each brings a few coins, which nobody should collect by the thousand.
    /// </summary>
    const int MostNewAccounts = 300;

    public void Register(Requests requests)
    {
        requests.OnZone<RegisterInfo>(ExtensionRequestTypes.REGISTER, Register);
        requests.OnZone<RegisterGuestInfo>(ExtensionRequestTypes.REGISTER_GUEST, RegisterGuest);
    }

    /// <summary>
    /// Checks a new name, address and password, and writes an error into the answer. Returns whether there is one.
    /// </summary>
    internal static bool Refuses(
        Session session, AccountStore accounts, RegistrationAnswer answer, string? name, string email, string password)
    {
        var taken = session.Origin.TakenAddresses;
        if (name != null && !PlayerName.IsValid(name)) Say(RegistrationAnswer.USERNAME_OR_EMAIL_ERROR, isAboutEmail: false);
        else if (!EmailAddress.IsValid(email)) Say(RegistrationAnswer.USERNAME_OR_EMAIL_ERROR, isAboutEmail: true);
        else if (!PlayerPassword.IsValid(password)) Say(RegistrationAnswer.PASSWORD_ERROR, isAboutEmail: false);
        else if (name != null && accounts.IsNameTaken(name)) Say(RegistrationAnswer.USER_ALREADY_EXISTS, isAboutEmail: false);
        else if (taken.Amount > MostTakenAddresses) Say(RegistrationAnswer.UNEXPECTED_ERROR, isAboutEmail: false);
        else if (accounts.IsEmailTaken(email)) Say(RegistrationAnswer.USER_ALREADY_EXISTS, isAboutEmail: true);
        if (answer is { Code: RegistrationAnswer.USER_ALREADY_EXISTS, IsAboutEmail: true }) taken.Add(1);
        return answer.HasErrors();

        void Say(string code, bool isAboutEmail) => (answer.Code, answer.IsAboutEmail) = (code, isAboutEmail);
    }

    void Register(Session session, RegisterInfo request)
    {
        if (!session.IsGuest) return;
        var answer = new RegisterResponse();
        if (Refuses(session, server.Accounts, answer, request.Username, request.Email, request.Password))
        {
            session.Respond(ExtensionRequestTypes.REGISTER_RESPONSE, answer);
            return;
        }
        server.WorkOut(session, () => PasswordHash.Of(request.Password), password =>
        {
            var settings = new SessionSettingsDto { language = request.Language };
            Create(session, answer, request.Sex, settings, request.Username, request.Email, password, request.CountryCode,
                request.Face);
            session.Respond(ExtensionRequestTypes.REGISTER_RESPONSE, answer);
        });
    }

    /// <summary>
    /// Creates an account without a password for a player who just wants to play. Only its token can log in to it.
    /// </summary>
    void RegisterGuest(Session session, RegisterGuestInfo request)
    {
        if (!session.IsGuest) return;
        var answer = new RegisterGuestResponse();
        string name = request.Username;
        if (name.Length > 0 && !PlayerName.IsValid(name))
        {
            answer.Code = RegistrationAnswer.USERNAME_OR_EMAIL_ERROR;
        }
        else if (Create(session, answer, request.Sex, new() { language = request.Language },
            name.Length > 0 ? name : CreateName(), country: request.CountryCode) is { } account)
        {
            (answer.Username, answer.SessionToken) = (account.Name, server.Accounts.IssueToken(account));
        }
        session.Respond(ExtensionRequestTypes.REGISTER_GUEST_RESPONSE, answer);
    }

    /// <summary>Creates an account, or returns null and writes the reason into the answer.</summary>
    internal Account? Create(
        Session session, RegistrationAnswer answer, string sex, SessionSettingsDto settings, string name,
        string? email = null, PasswordHash? password = null, string country = "", int face = 0)
    {
        if (session.Origin.NewAccounts.Amount >= MostNewAccounts)
        {
            answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
            return null;
        }
        Account? account = null;
        bool isDone = server.Guard(() => database.InTransaction(() =>
        {
            account = server.Accounts.Create(name, email, password);
            if (account != null) server.Players.Add(account.Id, sex, settings, country: country, face: face);
        }));
        if (!isDone) answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
        else if (account == null) answer.Code = RegistrationAnswer.USER_ALREADY_EXISTS;
        else session.Origin.NewAccounts.Add(1);
        return isDone ? account : null;
    }

    static string CreateName() =>
        PlayerName.GuestPrefix + RandomNumberGenerator.GetHexString(PlayerName.GuestDigits, lowercase: true);
}
