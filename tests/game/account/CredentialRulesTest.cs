using Zorvanta.Contract.Account;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Account;

/// <summary>The rules for names, e-mail addresses and passwords are checked both by the form and by the server.</summary>
public sealed class CredentialRulesTest
{
    const string Name = "Anna", Email = "anna@example.org", Password = "secret-1";

    static readonly (string Name, string Email, string Password, string Refused)[] Table =
    [
        // Name, e-mail address, password, and which of them is refused.
        (Name, Email, Password, "none"),
        ("abc", "a@bc.de", "123456", "none"),
        ("A_b-3456789012x", "Anna.Maria+pool@MAIL.example.co", "12345678901234567890", "none"),
        ("ab", Email, Password, "name"),
        ("1234567890123456", Email, Password, "name"),
        ("", Email, Password, "name"),
        ("An na", Email, Password, "name"),
        ("Ánna", Email, Password, "name"),
        ("an@na.de", Email, Password, "name"),
        ("G_0123456789ab", Email, Password, "name"),
        ("'; DROP", Email, Password, "name"),
        (Name, "", Password, "email"),
        (Name, "anna", Password, "email"),
        (Name, "@example.org", Password, "email"),
        (Name, ".anna@example.org", Password, "email"),
        (Name, "an..na@example.org", Password, "email"),
        (Name, "anna.@example.org", Password, "email"),
        (Name, "anna@example", Password, "email"),
        (Name, "anna@e.org", Password, "email"),
        (Name, "anna@ex.org", Password, "none"),
        (Name, "anna@example.0rg", Password, "email"),
        (Name, "an na@example.org", Password, "email"),
        (Name, "\"an na\"@example.org", Password, "none"),
        (Name, Email, "12345", "password"),
        (Name, Email, "123456789012345678901", "password"),
        (Name, Email, "¡ñandú!", "none"),
    ];

    [Fact]
    public void TheFormAndTheServerRefuseTheSameValues()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        game.Get<Session>().Logout();
        game.WaitFor("Login");
        game.Click(Trans.Login.REGISTER);
        game.Run(0.5);
        var fields = game.Stage.Root.GetInTree<InputField>().Where(field => field.IsShown).ToArray();
        string answered = "";
        game.Get<AccountAnswers>().Registered.Add(answer => answered = RefusedBy(answer));

        foreach (var (name, email, password, refused) in Table)
        {
            string[] wrong = [.. new[] { ("name", name), ("email", email), ("password", password) }
                .Where((answer, index) => !Accepts(fields[index], answer.Item2)).Select(answer => answer.Item1)];
            answered = "";
            game.Get<ISmartfoxServerMediator>().SubmitRegister(new() { Username = name, Email = email, Password = password });
            game.RunUntil(() => answered.Length > 0, "answer of the server");

            string row = $"{name} | {email} | {password}";
            Assert.Equal($"{row}: {refused}, {refused}", $"{row}: {wrong.SingleOrDefault("none")}, {answered}");
        }

        bool Accepts(InputField field, string answer)
        {
            field.Focus();
            game.Press(Key.SelectAll);
            game.Press(Key.Delete);
            game.Type(answer);
            return field.Check();
        }
    }

    static string RefusedBy(RegistrationAnswer answer) => answer.Code switch
    {
        RegistrationAnswer.USERNAME_OR_EMAIL_ERROR => answer.IsAboutEmail ? "email" : "name",
        RegistrationAnswer.PASSWORD_ERROR => "password",
        _ => "none",
    };
}
