namespace Zorvanta.Game.Ui;

/// <summary>How long things take, in seconds.</summary>
public static class Motion
{
    /// <summary>An answer to the finger: a press, a hover.</summary>
    public const float Touch = 0.08f;

    /// <summary>A small change in sight: a tab, a bar, a badge.</summary>
    public const float Short = 0.2f;

    /// <summary>Something comes or goes.</summary>
    public const float Long = 0.4f;
}
