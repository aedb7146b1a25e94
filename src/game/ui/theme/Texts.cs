using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Creates labels in the game's styles, which update when the language changes.</summary>
public static class Texts
{
    public static DisplayObject Title(Func<string> text, float maxWidth = 0) =>
        Create(text, Typography.Title, Palette.Ivory, maxWidth);

    public static DisplayObject Heading(Func<string> text, float maxWidth = 0) =>
        Create(text, Typography.Heading, Palette.Ivory, maxWidth);

    public static DisplayObject Body(Func<string> text, float maxWidth = 0) =>
        Create(text, Typography.Body, Palette.Ivory, maxWidth);

    /// <summary>A text that explains something beside it.</summary>
    public static DisplayObject Small(Func<string> text, float maxWidth = 0) =>
        Create(text, Typography.Small, Palette.Mist, maxWidth);

    /// <summary>A text on one line. If it is wider than the maximum width, it is shown smaller.</summary>
    public static DisplayObject Line(
        Func<string> text, TextStyle style, SKColor color, float maxWidth = 0, TextAlign align = TextAlign.Center)
    {
        var line = Create(text, style, color, maxWidth, align);
        line.Get<Label>()!.ShrinkToFit = true;
        return line;
    }

    /// <summary>
    /// Gives neighbouring texts the same size, such as the captions of a column of buttons. If one has to shrink, all do.
    /// </summary>
    public static DisplayObject[] SetAlike(params DisplayObject[] neighbours)
    {
        var labels = neighbours.SelectMany(part => part.GetInTree<Label>())
            .Where(label => label.ShrinkToFit && label.Object.Get<LocalizedText>() != null);
        foreach (var alike in labels.GroupBy(label => label.Style))
        {
            var group = new LabelGroup();
            foreach (var label in alike) label.Group = group;
        }
        return neighbours;
    }

    /// <summary>A text that wraps at the maximum width.</summary>
    public static DisplayObject Create(
        Func<string> text, TextStyle style, SKColor color, float maxWidth = 0, TextAlign align = TextAlign.Center) =>
        new("Text")
        {
            Components =
            {
                new Label
                {
                    Text = text(),
                    Style = style,
                    Color = color,
                    MaxWidth = maxWidth,
                    Align = align,
                    Pivot = align switch { TextAlign.Left => Pivots.Left, TextAlign.Right => Pivots.Right, _ => Pivots.Center },
                },
                new LocalizedText(text),
            },
        };
}
