namespace Zorvanta.Engine.Audio;

/// <summary>Where sounds are heard. Without loudspeakers they are silent, which is no error.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a sound; the voice lets one change or stop it.</summary>
    /// <param name="pitch">1 as it was recorded, 2 an octave higher and twice as fast.</param>
    IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1);
}
