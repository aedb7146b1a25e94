namespace Zorvanta.Engine.Audio;

/// <summary>A sound that has been started.</summary>
public interface IVoice
{
    /// <summary>Seconds in which a stopped sound dies away: cut off at once it would click.</summary>
    const double FadeOut = 0.06;

    bool IsPlaying { get; }

    float Volume { get; set; }

    /// <summary>How far the sound has come, in seconds.</summary>
    double Position { get; }

    void Stop();
}
