namespace Zorvanta.Engine.Audio;

/// <summary>A sound that has been started.</summary>
public interface IVoice
{
    bool IsPlaying { get; }

    float Volume { get; set; }

    /// <summary>How far the sound has come, in seconds.</summary>
    double Position { get; }

    void Stop();
}
