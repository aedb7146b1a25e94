using System.Globalization;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Text;

namespace Zorvanta.Engine.Inspector;

/// <summary>
/// For developers: F12 shows the object under the mouse, with its position in the tree, its values and its components. The game
/// continues below.
/// </summary>
public sealed class DisplayInspector : Widget, IFrameUpdated
{
    const float ColumnWidth = 470, Margin = 14;
    const int MostNeighbours = 12;

    static readonly TextStyle Type = new(15, TextWeight.Medium, EvenDigits: true);

    readonly SKPaint paint = new() { IsAntialias = true };
    bool isOpen;
    DisplayObject? found;
    TextLayout? lines;
    string text = "";

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public void OnFrame(float seconds)
    {
        if (Stage.Input.WentDown(Key.F12)) isOpen = !isOpen;
        if (!isOpen) return;
        found = Stage.FindWidget(Stage.Input.Pointer, other => other != Object);
        string now = found == null ? "Nothing is here." : Describe(found);
        if (now == text && lines != null) return;
        lines?.Dispose();
        lines = new TextLayout(text = now, Type, ColumnWidth - 2 * Margin);
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (!isOpen || lines == null) return;
        if (found is { IsDestroyed: false, Widget: { } widget })
        {
            canvas.Save();
            canvas.Concat(FromTopLeft.Invert().PreConcat(found.ToStage));
            paint.Color = new SKColor(0x38FF4FA0);
            canvas.DrawRect(widget.Box, paint);
            canvas.Restore();
        }
        // On the side away from the mouse.
        canvas.Translate(Stage.Input.Pointer.X > 0 ? 0 : Width - ColumnWidth, 0);
        paint.Color = new SKColor(0xE8101418);
        canvas.DrawRect(0, 0, ColumnWidth, Height, paint);
        canvas.Translate(Margin, Margin);
        paint.Color = SKColors.White;
        lines.Draw(canvas, paint);
    }

    protected internal override void Describe(Look look)
    {
        look.Add(isOpen);
        // The marked object may move at any time.
        if (isOpen) look.Change();
    }

    protected override void OnDestroyed() => lines?.Dispose();

    static string Describe(DisplayObject item)
    {
        var box = item.Widget!.Box;
        var place = item.StagePosition;
        float degrees = item.Rotation;
        var above = item.Ancestors().Reverse().ToArray();
        var tree = above.Select((node, level) => Line(node, level, node == item)).ToList();
        tree.AddRange(item.Children.Take(MostNeighbours).Select(child => Line(child, above.Length, false)));
        if (item.Children.Count > MostNeighbours) tree.Add($"{new string(' ', 2 * above.Length)}… {item.Children.Count} in all");
        return string.Create(CultureInfo.InvariantCulture, $"""
            {string.Join('\n', tree)}

            place  {item.X:0.#}, {item.Y:0.#}   on the stage  {place.X:0.#}, {place.Y:0.#}
            size  {box.Width:0.#} × {box.Height:0.#}   scale  {item.ScaleX:0.##}, {item.ScaleY:0.##}   turned  {degrees:0.#}°
            alpha  {item.Alpha:0.##}   depth  {item.Depth}   layer  {item.Layer}

            {string.Join('\n', item.Components.Select(component => component.GetType().Name))}
            """);
    }

    static string Line(DisplayObject node, int level, bool isFound)
    {
        string name = node.Name.Length > 0 ? node.Name : node.Components.FirstOrDefault()?.GetType().Name ?? "–";
        return $"{new string(' ', 2 * level)}{(isFound ? "→ " : "")}{name}{(node.IsActive ? "" : " (hidden)")}";
    }
}
