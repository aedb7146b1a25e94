using Zorvanta.Contract.Account;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>The fields of the account forms, with the same checks as on the server.</summary>
static class AccountFields
{
    public const float Width = 480;

    /// <summary>Longer than any valid text. Text that is too long should be refused, not silently cut.</summary>
    const int LongestAnswer = 255;

    public static DisplayObject Name(out InputField field) => InputField.Create(
        out field, () => Trans.Login.Nick, () => Trans.Login.error_nick,
        text => PlayerName.IsValid(text) ? "" : Trans.Login.error_nick, Width, LongestAnswer);

    /// <param name="mayBeEmpty">Whether the field can be left empty, for players who only want a name.</param>
    public static DisplayObject Email(out InputField field, Func<bool>? mayBeEmpty = null) => InputField.Create(
        out field, () => Trans.Login.Email, () => Trans.Login.email_example,
        text => EmailAddress.IsValid(text) || mayBeEmpty?.Invoke() == true ? ""
            : text.Length > 0 ? Trans.Login.error_email : Trans.Login.email_needed,
        Width, LongestAnswer);

    /// <inheritdoc cref="Email"/>
    public static DisplayObject NewPassword(
        out InputField field, Func<string> label, Func<bool>? mayBeEmpty = null) => InputField.Create(
        out field, label, () => Trans.Login.error_password,
        text => PlayerPassword.IsValid(text) || mayBeEmpty?.Invoke() == true ? "" : Trans.Login.error_password,
        Width, LongestAnswer, isPassword: true);

    /// <summary>The field for an existing password. Only the server knows whether it is right.</summary>
    public static DisplayObject Password(out InputField field, Func<string> label) => InputField.Create(
        out field, label, () => Trans.Login.your_password, text => text.Length > 0 ? "" : Trans.Login.your_password,
        Width, LongestAnswer, isPassword: true);

    public static DisplayObject NameOrEmail(out InputField field) => InputField.Create(
        out field, () => Trans.Login.EmailOrNick, () => Trans.Login.your_name,
        text => text.Length > 0 ? "" : Trans.Login.your_name, Width, LongestAnswer);

    /// <summary>Blocks the form after too many wrong passwords, and counts down the seconds.</summary>
    public static void Wait(InputForm form, int seconds) =>
        form.Wait(seconds, left => Trans.Vars(Trans.Login.error_wait, ("seconds", $"{left}")));

    /// <summary>Shows in the form what the server has refused.</summary>
    public static void Show(RegistrationAnswer answer, InputForm form, InputField? name, InputField email, InputField password)
    {
        var about = answer.HasPasswordError() ? password : answer.IsAboutEmail ? email : name;
        switch (answer.Code)
        {
            case RegistrationAnswer.PASSWORD_ERROR:
                form.Refuse(Trans.Login.error_password, about);
                break;
            case RegistrationAnswer.USERNAME_OR_EMAIL_ERROR:
                form.Refuse(answer.IsAboutEmail ? Trans.Login.error_email : Trans.Login.error_nick, about);
                break;
            case RegistrationAnswer.USER_ALREADY_EXISTS:
                form.Refuse(answer.IsAboutEmail
                    ? Trans.Login.error_register_guest_email_already_exists : Trans.Login.error_nick_already_exists, about);
                break;
            default:
                form.Refuse(Trans.Login.error_register);
                break;
        }
    }
}
