namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Labels that are read together, such as the captions of a column of buttons. As soon as one of them has to shrink, all do.
/// </summary>
public sealed class LabelGroup
{
    readonly List<Label> labels = [];

    /// <summary>The part of its size in which every text has room.</summary>
    internal float Fit { get; private set; } = 1;

    internal void Add(Label label)
    {
        labels.Add(label);
        Measure();
    }

    internal void Remove(Label label)
    {
        labels.Remove(label);
        Measure();
    }

    /// <summary>One of them has another text, size or width.</summary>
    internal void Measure()
    {
        float fit = labels.Count == 0 ? 1 : labels.Min(label => label.Fit);
        if (fit == Fit) return;
        Fit = fit;
        foreach (var label in labels) label.ForgetLayout();
    }
}
