using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Account;

/// <summary>
/// What somebody has typed into a form that he closed, perhaps by mistake: it stands there again when he comes back. Never a
/// password.
/// </summary>
public sealed class AccountDrafts
{
    readonly Dictionary<string, string> texts = [];

    /// <param name="key">The same for fields that ask for the same.</param>
    public void Keep(InputField field, string key)
    {
        var input = field.Input;
        field.Fill(texts.GetValueOrDefault(key, ""));
        input.Changed += () => texts[key] = input.Text;
    }

    /// <summary>The next one at this device is somebody else.</summary>
    public void Clear() => texts.Clear();
}
