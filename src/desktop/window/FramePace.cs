using System.Diagnostics;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Keeps the frames even: sixty a second, whether the screen sets the beat or nothing does.</summary>
sealed class FramePace
{
    // In the background the game lives on, slowly enough to leave the machine alone.
    const double BackgroundFrame = 1.0 / 20;

    // On top of a frame. Longer, and there would be a first jerk when something begins to move by itself.
    const int StillMilliseconds = 33;

    // The last bit of a wait is exact, which keeps a processor awake.
    const double ExactWait = 0.002;

    // Less than this is the screen's own beat, which a wait would only disturb.
    const double ShortestWait = 0.001;

    long last = Stopwatch.GetTimestamp();
    double late, owed;

    /// <summary>Waits for the next frame and tells how much time it stands for.</summary>
    /// <param name="isInBackground">The game lives on slowly.</param>
    /// <param name="isStill">
    /// Nothing moves, so that a rough wait will do: an exact one keeps a processor busy. Two of three frames are left out, unless
    /// the player does something.
    /// </param>
    public unsafe double Next(bool isInBackground, bool isStill)
    {
        double frame = isInBackground ? BackgroundFrame : Stage.FixedStep;
        bool isExact = !isInBackground && !isStill;
        if (Wait() - (isExact ? ExactWait : 0) is > ShortestWait and var rough) SDL_DelayNS((ulong)(rough * 1e9));
        if (isExact && Wait() is > ShortestWait and var rest) SDL_DelayPrecise((ulong)(rest * 1e9));
        if (isStill && !isInBackground)
        {
            SDL_WaitEventTimeout(null, StillMilliseconds);
            late = 0;
            frame += StillMilliseconds / 1000.0;
        }
        long now = Stopwatch.GetTimestamp();
        double passed = Stopwatch.GetElapsedTime(last, now).TotalSeconds;
        last = now;
        // A late frame is made up for by the next one, so that the beat doesn't drift.
        late = Math.Clamp(late + passed - frame, 0, frame / 2);
        return Even(passed);

        double Wait() => frame - late - Stopwatch.GetElapsedTime(last).TotalSeconds;
    }

    /// <summary>
    /// No two frames take quite the same time, and a ball would jerk if its steps followed that. A frame of about a sixtieth of
    /// a second stands for just that much, until the difference has grown to half a frame.
    /// </summary>
    public double Even(double passed)
    {
        owed += passed;
        double even = Math.Abs(owed - Stage.FixedStep) < Stage.FixedStep / 2 ? Stage.FixedStep : owed;
        owed -= even;
        return even;
    }
}
