/*
 * Builds the card for one field of a FormView and keeps the player's choice in it. The
 * constructor, run by FormView.Init, lays out the options and hooks them to OnChange, which
 * restores the field's rule after a click and then tells the form. The choice is stored nowhere
 * but in the IsOn of the option views: Choose writes it from a definition, and CreateConfigField
 * reads it back.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>One field of a form, with its options side by side.</summary>
public sealed class FormWidgetView
{
    const int PerLine = 3;
    const float Padding = 16, TitleHeight = 34;

    readonly IConfigField field;
    readonly FormView form;
    readonly bool multiSelect;
    readonly List<FormOptionView> options = [];

    internal FormWidgetView(IConfigField field, FormView form, bool multiSelect)
    {
        (this.field, this.form, this.multiSelect) = (field, form, multiSelect);
        // Read once to decide whether the card gets room for a title, so a title that is empty now
        // gets no line later.
        string title = form.FieldTitle(field);
        float head = title.Length > 0 ? TitleHeight : 0;
        // Rounds up, so four options take (4 + 2) / 3 = 2 lines.
        int count = field.CountOptions(), lines = (count + PerLine - 1) / PerLine;
        float line = form.OptionCard == null ? Choices.Height : Choices.CardHeight;
        Height = 2 * Padding + head + lines * line;
        // Option cards are shown directly on a scene, whose background would be visible through a bed.
        var ground = form.OptionCard == null
            ? Surfaces.Bed(form.Width, Height, Measures.Round) : Surfaces.Card(form.Width, Height);
        Object = ground.Named(field.Name);
        if (head > 0)
        {
            Object.Add(Texts.Line(
                () => form.FieldTitle(field), Typography.Caption, Palette.Mist, form.Width - 2 * Padding, TextAlign.Left)
                .At(Padding + 6 - form.Width / 2, Height / 2 - Padding - head / 2));
        }

        // Fewer than three options share the full width: in a form 720 wide, two get 688 / 2 = 344
        // each.
        float cell = (form.Width - 2 * Padding) / Math.Min(PerLine, count);
        for (int i = 0; i < count; i++)
        {
            var option = field.GetOptions()[i];
            bool isOn = multiSelect || i == 0;
            Func<string> name = () => form.OptionTitle(option);
            var box = form.OptionCard is { } card
                ? Choices.Card(name, () => card(option).Text, card(option).Picture, !multiSelect, isOn, cell - 8)
                : multiSelect ? Choices.CheckBox(name, isOn, width: cell - 8) : Choices.Radio(name, isOn, width: cell - 8);
            // SimulateClick has already switched the option when it calls Changed, so OnChange
            // sees the new state.
            var view = box.Get<FormOptionView>()!;
            view.Option = option;
            view.Changed = _ => OnChange(view);
            options.Add(view);
            Object.Add(box.Named(option.Name).At(
                Padding - form.Width / 2 + (i % PerLine + 0.5f) * cell,
                Height / 2 - Padding - head - (i / PerLine + 0.5f) * line));
        }
    }

    public string Name => Object.Name;
    public DisplayObject Object { get; }
    public float Height { get; }

    internal void Choose(IConfigField chosen)
    {
        // Keeps the order of this form, not that of the chosen field.
        var known = options.FindAll(view => chosen.GetOption(view.Option!.Name) != null);
        if (known.Count == 0)
        {
            // Check boxes: the first option replaces the unknown ones. Radio buttons: the current one stays on.
            if (!multiSelect) return;
            known = [options[0]];
        }
        else if (!multiSelect)
        {
            // Only one radio button may be on, so the last match in the form's order wins.
            known = [known[^1]];
        }
        // Setting IsOn doesn't call Changed, so a refresh isn't reported as a choice of the
        // player.
        foreach (var view in options) view.IsOn = known.Contains(view);
    }

    internal IConfigField CreateConfigField()
    {
        // Creates a new field of the same type, which needs a public constructor without
        // parameters, so that the field shown here keeps all its options.
        var chosen = (IConfigField)Activator.CreateInstance(field.GetType())!;
        foreach (var view in options)
            if (view.IsOn) chosen.AddOption(view.Option!);
        return chosen;
    }

    void OnChange(FormOptionView changed)
    {
        if (!multiSelect)
            foreach (var view in options) view.IsOn = view == changed;
        // At least one option of a field must stay on.
        else if (!options.Exists(view => view.IsOn)) changed.IsOn = true;
        // Comes last, so that a handler calling GetConfig gets the corrected choice. It also runs
        // if the click was undone.
        form.Changed?.Invoke();
    }
}
