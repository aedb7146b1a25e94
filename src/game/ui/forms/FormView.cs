using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Lets the player choose the options of a match. <see cref="Init"/> builds a card for each field that has options.
/// </summary>
public sealed class FormView : Component
{
    const float Gap = 12;

    readonly List<FormWidgetView> fields = [];

    public float Width { get; init; } = 720;

    /// <summary>Returns the title above a field's options. With an empty text there is none.</summary>
    public Func<IConfigField, string> FieldTitle { get; init; } = static _ => "";

    public Func<IConfigOption, string> OptionTitle { get; init; } = static option => option.Name;

    /// <summary>If set, each option is shown as a card with a picture and an explanation.</summary>
    public Func<IConfigOption, (DisplayObject Picture, string Text)>? OptionCard { get; init; }

    /// <summary>Called when the player has changed the choice.</summary>
    public Action? Changed { get; set; }

    /// <summary>Called with the player's choice when the form is submitted.</summary>
    public Action<IConfigDefinition>? Submitted { get; set; }

    /// <summary>
    /// Shows the options of a definition. At first all options of a field are on, or the first if only one can be.
    /// </summary>
    public FormView Init(IConfigDefinition definition, bool enableMultiSelect = true)
    {
        foreach (var field in fields) field.Object.Destroy();
        fields.Clear();
        float height = -Gap;
        foreach (var field in definition.GetFields().Where(field => !field.IsEmpty()))
        {
            fields.Add(new FormWidgetView(field, this, enableMultiSelect));
            height += fields[^1].Height + Gap;
        }
        float top = height / 2;
        foreach (var field in fields)
        {
            Object.Add(field.Object.At(0, top - field.Height / 2));
            top -= field.Height + Gap;
        }
        return this;
    }

    /// <summary>Selects the options of a definition. A field for which it has no known option still keeps one selected.</summary>
    public FormView Refresh(IConfigDefinition definition)
    {
        foreach (var chosen in definition.GetFields()) Find(chosen.Name)?.Choose(chosen);
        return this;
    }

    /// <summary>Returns the choice as a new definition.</summary>
    public IConfigDefinition GetConfig()
    {
        var config = new ConfigDefinition();
        foreach (var field in fields) config.AddField(field.CreateConfigField());
        return config;
    }

    public FormWidgetView? Find(string fieldName) => fields.Find(field => field.Name == fieldName);

    public void Submit() => Submitted?.Invoke(GetConfig());
}
