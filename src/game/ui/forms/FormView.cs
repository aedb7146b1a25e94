using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Lets the player choose among a match's options: a card for each field that has any, built when the form gets its
/// definition.
/// </summary>
public sealed class FormView : Component
{
    const float Gap = 12;

    readonly List<FormWidgetView> fields = [];

    public float Width { get; init; } = 720;

    /// <summary>What stands over a field's options; nothing when it gives no text.</summary>
    public Func<IConfigField, string> FieldTitle { get; init; } = static _ => "";

    public Func<IConfigOption, string> OptionTitle { get; init; } = static option => option.Name;

    /// <summary>Makes each option a card with a picture, and with the text that explains it.</summary>
    public Func<IConfigOption, (DisplayObject Picture, string Text)>? OptionCard { get; init; }

    /// <summary>The player chose something else.</summary>
    public Action? Changed { get; set; }

    /// <summary>The player is done; with his choice.</summary>
    public Action<IConfigDefinition>? Submitted { get; set; }

    /// <summary>Shows a definition with its defaults chosen: of each field all options, or the first.</summary>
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

    /// <summary>Chooses what a definition holds; a field of which it holds no known option keeps one.</summary>
    public FormView Refresh(IConfigDefinition definition)
    {
        foreach (var chosen in definition.GetFields()) Find(chosen.Name)?.Choose(chosen);
        return this;
    }

    /// <summary>The choice, as a definition of its own.</summary>
    public IConfigDefinition GetConfig()
    {
        var config = new ConfigDefinition();
        foreach (var field in fields) config.AddField(field.CreateConfigField());
        return config;
    }

    public FormWidgetView? Find(string fieldName) => fields.Find(field => field.Name == fieldName);

    public void Submit() => Submitted?.Invoke(GetConfig());
}
