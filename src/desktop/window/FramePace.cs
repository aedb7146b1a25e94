using System.Diagnostics;
using Zorvanta.Engine;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Window;

/// <summary>Keeps a steady rate of 60 frames per second, with or without vertical sync.</summary>
sealed class FramePace
{
    // In the background the game runs more slowly, to save processor time.
    const double BackgroundFrame = 1.0 / 20;

    // The additional wait per frame while nothing moves. With a longer one, a movement that begins by itself would start with a
    // jerk.
    const int StillMilliseconds = 33;

    // The last part of a wait is exact, which keeps a processor core busy.
    const double ExactWait = 0.002;

    // Shorter waits are skipped: vertical sync takes care of them, and a wait would disturb it.
    const double ShortestWait = 0.001;

    long last = Stopwatch.GetTimestamp();
    double late, owed;

    /// <summary>Waits for the next frame and returns the time that it stands for, in seconds.</summary>
    /// <param name="isInBackground">Whether the window is in the background, where the game runs more slowly.</param>
    /// <param name="isStill">
    /// Whether nothing moves. The wait is then less exact, to save processor time, and two of three frames are left out unless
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
        // After a late frame the next one comes earlier, so that the rate stays the same.
        late = Math.Clamp(late + passed - frame, 0, frame / 2);
        return Even(passed);

        double Wait() => frame - late - Stopwatch.GetElapsedTime(last).TotalSeconds;
    }

    /// <summary>
    /// Evens out the duration of frames. It always varies a little, and balls would jerk if their movement followed that. A frame
    /// of about 1/60 s counts as exactly that, until the differences add up to half a frame.
    /// </summary>
    public double Even(double passed)
    {
        owed += passed;
        double even = Math.Abs(owed - Stage.FixedStep) < Stage.FixedStep / 2 ? Stage.FixedStep : owed;
        owed -= even;
        return even;
    }
}
