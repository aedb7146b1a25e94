using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Sets the text of the object's label, or the placeholder of its text field, and updates it when the language changes.
/// </summary>
public sealed class LocalizedText(Func<string> text) : Component
{
    Func<string> text = text;

    public Func<string> Text
    {
        get => text;
        set
        {
            text = value;
            Write();
        }
    }

    protected override void OnCreated()
    {
        Trans.Localizer.Localized += Write;
        Write();
    }

    protected override void OnDestroyed() => Trans.Localizer.Localized -= Write;

    void Write()
    {
        if (Object.Widget is TextInput input) input.Placeholder = text();
        else if (Object.Widget is Label label) label.Text = text();
    }
}
