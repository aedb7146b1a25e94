/*
 * Looks at a stage as it stands and describes each fault in a line. Of(Stage) gathers the nodes
 * that can be seen, compares captions with their neighbours, and then checks each label and each
 * clickable area by itself. Boxes are mapped to the stage first, so that nodes from different
 * depths of the tree can be compared. The faults are found while the caller reads them, so they
 * should be read before the stage changes.
 */
using System.Text.RegularExpressions;
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>
/// Finds the faults of a screen that a program can see: texts that are missing or cut off, and controls that can't be reached.
/// </summary>
static class Faults
{
    /// <summary>
    /// Tolerance is in units of the stage. SmallestShare limits how far a text may shrink: one that
    /// is naturally 200 wide needs a MaxWidth of at least 124.
    /// </summary>
    const float Tolerance = 2, SmallestShare = 0.62f;

    static readonly Regex Placeholder = new(@"%\w+%");

    public static IEnumerable<string> Of(Stage stage)
    {
        // Zero is at the middle of the screen, so it reaches half its size to each side.
        var screen = new SKRect(
            -stage.Screen.UnitWidth / 2, -stage.Screen.UnitHeight / 2, stage.Screen.UnitWidth / 2, stage.Screen.UnitHeight / 2);
        var seen = stage.Root.Descend().Where(IsSeen).ToList();
        foreach (string fault in OfNeighbours(seen.Select(node => node.Widget).OfType<Label>())) yield return fault;
        foreach (var node in seen)
        {
            if (node.Widget is Label label)
                foreach (string fault in Of(label, screen)) yield return $"{node} \"{label.Text}\": {fault}";
            if (node.Get<TouchArea>() is { Clicked: not null, IsEnabled: true } area && node.Widget is { } widget)
                foreach (string fault in Of(area, BoxOf(widget), screen)) yield return $"{node}: {fault}";
        }
    }

    /// <summary>Captions in a row or a column must have the same size, even if one of them is too long.</summary>
    static IEnumerable<string> OfNeighbours(IEnumerable<Label> labels)
    {
        var captions = labels.Where(
            label => label.ShrinkToFit && label.Text.Length > 0 && label.Object.Get<LocalizedText>() != null);
        // Captions are compared within one panel if they share a style and the size of their
        // place. Within a button that size is the button's height, so buttons of different widths
        // still belong together.
        foreach (var alike in captions.GroupBy(label => (label.Style, PanelOf(label), SizeOfPlace(label))))
        {
            foreach (var label in alike)
            {
                // Fit is the share of its natural width at which a text is set. The margin of 3
                // percent passes 0.98 beside 1, but reports 0.8 beside 1.
                if (alike.FirstOrDefault(other => AreInLine(label, other) && Fit(other) > Fit(label) * 1.03f) is { } larger)
                    yield return $"{label.Object} \"{label.Text}\": is set smaller than \"{larger.Text}\" beside it";
            }
        }

        static float SizeOfPlace(Label label) => label.Object.GetAbove<Button>()?.Object.Widget?.Height ?? label.MaxWidth;

        static bool AreInLine(Label label, Label other)
        {
            var way = label.Object.StagePosition - other.Object.StagePosition;
            return Math.Abs(way.X) < 1 || Math.Abs(way.Y) < 1;
        }

        static float Fit(Label label) => label.TextWidth / TextLayout.Measure(label.Text, label.Style);
    }

    static IEnumerable<string> Of(Label label, SKRect screen)
    {
        if (label.Text.Length == 0)
        {
            // An empty label is a fault if its text should come from the table. Other labels may
            // be empty, and nothing else needs checking on them.
            if (label.Object.Get<LocalizedText>() != null) yield return "has no text";
            yield break;
        }
        if (Placeholder.IsMatch(label.Text)) yield return "has a placeholder that nobody filled";
        var box = BoxOf(label);
        if (!Holds(screen, box)) yield return "leaves the screen";
        if (!label.ShrinkToFit && label.MaxWidth > 0 && label.TextWidth > label.MaxWidth + Tolerance)
            yield return "is wider than its lines";
        if (label.ShrinkToFit && label.MaxWidth > 0
            && label.MaxWidth < SmallestShare * TextLayout.Measure(label.Text, label.Style))
        {
            yield return "is too long and gets too small";
        }

        // Skips the label's own object and takes the nearest frame above it that isn't fully
        // transparent, as this is the ground the player sees behind the text.
        if (label.Object.Ancestors().Skip(1).FirstOrDefault(node => node.Widget is Frame { Color.Alpha: > 0 }) is { } ground
            && !Holds(BoxOf(ground.Widget!), box))
        {
            yield return $"is wider or higher than {ground.Name}";
        }
    }

    static IEnumerable<string> Of(TouchArea area, SKRect box, SKRect screen)
    {
        if (!Holds(screen, box))
        {
            yield return "leaves the screen";
        }
        // A panel covers the middle of the veil behind it.
        else if (area.Object.Get<ScreenFill>() == null
            && area.Stage.Find(new SKPoint(box.MidX, box.MidY)) is { Clicked: not null } found && found != area
            && !found.Object.Ancestors().Contains(area.Object) && PanelOf(found) == PanelOf(area))
        {
            yield return $"is under {found.Object}";
        }
    }

    /// <summary>
    /// The alphas of the node and those above it multiply: 0.2 within 0.2 gives 0.04, which counts
    /// as unseen.
    /// </summary>
    static bool IsSeen(DisplayObject node) =>
        node.IsActiveInTree && node.Ancestors().Aggregate(1f, (alpha, above) => alpha * above.Alpha) > 0.05f
        // What a list clips can be scrolled into sight.
        && !node.Ancestors().Any(above => above.Get<Panel>() is { Clip: not null });

    static Panel? PanelOf(Component part) => part.Object.GetAbove<Panel>();

    static SKRect BoxOf(Widget widget) => widget.Object.ToStage.MapRect(widget.Box);

    static bool Holds(SKRect outer, SKRect inner)
    {
        // SKRect is a struct, so inflating the parameter leaves the caller's rectangle as it was.
        outer.Inflate(Tolerance, Tolerance);
        return outer.Contains(inner);
    }
}
