/*
 * Builds text fields from a bed surface with an input on top, and joins the two so that the border
 * follows the keyboard focus.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Text fields.</summary>
public static class Fields
{
    public const float Height = 56;

    /// <summary>A text field, whose border is highlighted while it has the keyboard focus.</summary>
    public static DisplayObject Text(
        Func<string> placeholder, out TextInput input, float width = 400, int maxLength = 100, bool isPassword = false)
    {
        var bed = Surfaces.Bed(width, Height).Named("Field");
        var frame = bed.Get<Frame>()!;
        // Read before any focus change, so that losing the focus restores the bed's own border
        // colour.
        var edge = frame.BorderColor;
        input = new TextInput
        {
            Width = width - 36,
            Height = Height - 12,
            Style = Typography.Body,
            Color = Palette.Ivory,
            PlaceholderColor = Palette.Mist.WithAlpha(0x98),
            SelectionColor = Palette.Lamp,
            MaxLength = maxLength,
            IsPassword = isPassword,
        };
        // Takes the input's FocusChanged callback; a caller who assigns another one to the
        // returned input loses the highlight.
        input.FocusChanged = hasFocus => frame.BorderColor = hasFocus ? Palette.Brass : edge;
        return bed.With(new DisplayObject("Input") { Components = { input, new LocalizedText(placeholder) } });
    }
}
