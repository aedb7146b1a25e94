namespace Zorvanta.Engine.Audio;

/// <summary>A sound that is playing or has ended.</summary>
public interface IVoice
{
    /// <summary>How many seconds a stopped sound takes to fade out. Stopping at once would click.</summary>
    const double FadeOut = 0.06;

    bool IsPlaying { get; }

    float Volume { get; set; }

    /// <summary>How much of the sound has been played, in seconds.</summary>
    double Position { get; }

    void Stop();
}
