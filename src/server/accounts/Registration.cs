using System.Security.Cryptography;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Makes accounts. Their owners log in to them afterwards.</summary>
sealed class Registration(GameServer server, Database database) : IFeature
{
    /// <summary>From one origin: each newcomer gets a few coins, which nobody shall collect by the thousand.</summary>
    const int MostNewAccounts = 300;

    public void Register(Requests requests) =>
        requests.OnZone<RegisterGuestInfo>(ExtensionRequestTypes.REGISTER_GUEST, RegisterGuest);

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
        else if (session.Origin.NewAccounts == MostNewAccounts)
        {
            answer.Code = RegistrationAnswer.UNEXPECTED_ERROR;
        }
        else if (Create(name.Length > 0 ? name : CreateName(), request) is { } account)
        {
            session.Origin.NewAccounts++;
            (answer.Username, answer.SessionToken) = (account.Name, server.Accounts.IssueToken(account));
        }
        else
        {
            answer.Code = RegistrationAnswer.USER_ALREADY_EXISTS;
        }
        session.Respond(ExtensionRequestTypes.REGISTER_GUEST_RESPONSE, answer);
    }

    Account? Create(string name, RegisterGuestInfo request) => database.InTransaction(() =>
    {
        var account = server.Accounts.Create(name);
        if (account != null) server.Players.Add(account.Id, request.Sex, new() { language = request.Language });
        return account;
    });

    static string CreateName() =>
        PlayerName.GuestPrefix + RandomNumberGenerator.GetHexString(PlayerName.GuestDigits, lowercase: true);
}
