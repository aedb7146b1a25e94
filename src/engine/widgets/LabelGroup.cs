namespace Zorvanta.Engine.Widgets;

/// <summary>Labels that keep the same scale, such as the captions of a column of buttons. If one has to shrink, all do.</summary>
public sealed class LabelGroup
{
    readonly List<Label> labels = [];

    /// <summary>The scale at which all texts fit.</summary>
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

    /// <summary>Must be called when a label's text, style or width has changed.</summary>
    internal void Measure()
    {
        float fit = labels.Count == 0 ? 1 : labels.Min(label => label.Fit);
        if (fit == Fit) return;
        Fit = fit;
        foreach (var label in labels) label.ForgetLayout();
    }
}
