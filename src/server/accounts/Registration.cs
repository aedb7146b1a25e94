using System.Security.Cryptography;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Makes accounts. Their owners log in to them afterwards.</summary>
sealed class Registration(GameServer server, Database database) : IFeature
{
    /// <summary>Whoever goes on with more of them looks for the accounts of others.</summary>
    const int MostTakenAddresses = 20;

    /// <summary>From one origin: each newcomer gets a few coins, which nobody shall collect by the thousand.</summary>
    const int MostNewAccounts = 300;

    public void Register(Requests requests)
    {
        requests.OnZone<RegisterInfo>(ExtensionRequestTypes.REGISTER, Register);
        requests.OnZone<RegisterGuestInfo>(ExtensionRequestTypes.REGISTER_GUEST, RegisterGuest);
    }

    /// <summary>Tells the answer what is wrong with a name, an address and a password that somebody wants to have.</summary>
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

    /// <summary>An account without password, for whoever just wants to play. Its token is the only way back to it.</summary>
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

    /// <summary>Without an account the answer says why there is none.</summary>
    internal Account? Create(
        Session session, RegistrationAnswer answer, string sex, SessionSettingsDto settings, string name,
        string? email = null, PasswordHash? password = null, string country = "", int face = 0)
    {
        if (session.Origin.NewAccounts.Amount >= MostNewAccounts)
        {
            answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
            return null;
        }
        var account = database.InTransaction(() =>
        {
            var created = server.Accounts.Create(name, email, password);
            if (created == null) return null;
            server.Players.Add(created.Id, sex, settings, country: country, face: face);
            return created;
        });
        if (account == null) answer.Code = RegistrationAnswer.USER_ALREADY_EXISTS;
        else session.Origin.NewAccounts.Add(1);
        return account;
    }

    static string CreateName() =>
        PlayerName.GuestPrefix + RandomNumberGenerator.GetHexString(PlayerName.GuestDigits, lowercase: true);
}
