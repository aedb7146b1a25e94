namespace Zorvanta.Engine.Audio;

/// <summary>Plays sounds. Without a sound device they are silent, which is no error.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a sound. The returned voice can change or stop it.</summary>
    /// <param name="pitch">1 for the original pitch, 2 for an octave higher and twice as fast.</param>
    IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1);
}
