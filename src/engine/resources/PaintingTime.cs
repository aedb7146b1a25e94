using System.Diagnostics;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// Limits how long one drawing may spend on rendering pictures. A new screen needs dozens of them. In real time they appear over
/// several frames instead of delaying one.
/// </summary>
public sealed class PaintingTime
{
    const double MostSeconds = 0.006;

    double spent;
    bool isWhole;

    /// <summary>
    /// Whether the limit applies. A host that shows the stage in real time sets it. Otherwise each drawing is complete.
    /// </summary>
    public bool IsLimited { get; set; }

    /// <summary>Whether a later frame can show what this one leaves out.</summary>
    internal bool CanWait => IsLimited && !isWhole;

    internal bool IsUp => CanWait && spent > MostSeconds;

    /// <summary>Raised when something is left for the next frame.</summary>
    internal event Action? PutOff;

    internal void Begin() => spent = 0;

    internal void Spend(long began) => spent += Stopwatch.GetElapsedTime(began).TotalSeconds;

    internal void Postpone() => PutOff?.Invoke();

    /// <summary>Draws something completely, because no later frame could add to it.</summary>
    internal void DrawWhole(Action draw)
    {
        isWhole = true;
        draw();
        isWhole = false;
    }
}
