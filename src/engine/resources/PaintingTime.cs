using System.Diagnostics;

namespace Zorvanta.Engine.Resources;

/// <summary>
/// How long one drawing may spend on painting pictures that are not there yet. A new screen has dozens: where somebody watches,
/// they come within a few frames instead of holding one up.
/// </summary>
public sealed class PaintingTime
{
    const double MostSeconds = 0.006;

    double spent;
    bool isWhole;

    /// <summary>Set by a host that shows the stage in real time; elsewhere each drawing is complete.</summary>
    public bool IsLimited { get; set; }

    /// <summary>Whether there are frames to come that can show what this one leaves out.</summary>
    internal bool CanWait => IsLimited && !isWhole;

    internal bool IsUp => CanWait && spent > MostSeconds;

    /// <summary>Something is left to the next frame.</summary>
    internal event Action? PutOff;

    internal void Begin() => spent = 0;

    internal void Spend(long began) => spent += Stopwatch.GetElapsedTime(began).TotalSeconds;

    internal void Postpone() => PutOff?.Invoke();

    /// <summary>Draws something of which no other frame will follow.</summary>
    internal void DrawWhole(Action draw)
    {
        isWhole = true;
        draw();
        isWhole = false;
    }
}
