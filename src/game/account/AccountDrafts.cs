using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// Keeps the text typed into the account forms, in case a form was closed by mistake. Never used for passwords.
/// </summary>
public sealed class AccountDrafts
{
    readonly Dictionary<string, string> texts = [];

    /// <param name="key">Fields with the same key share their text.</param>
    public void Keep(InputField field, string key)
    {
        var input = field.Input;
        field.Fill(texts.GetValueOrDefault(key, ""));
        input.Changed += () => texts[key] = input.Text;
    }

    /// <summary>Deletes all texts, because the next player at this computer may be another person.</summary>
    public void Clear() => texts.Clear();
}
