namespace Zorvanta.Game.Ui;

/// <summary>The durations of animations, in seconds.</summary>
public static class Motion
{
    /// <summary>The reaction to a press or to the pointer.</summary>
    public const float Touch = 0.08f;

    /// <summary>A small visible change, as of a tab, a bar or a badge.</summary>
    public const float Short = 0.2f;

    /// <summary>Something appears or disappears.</summary>
    public const float Long = 0.4f;
}
