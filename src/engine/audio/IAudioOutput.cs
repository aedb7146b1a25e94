namespace Zorvanta.Engine.Audio;

/// <summary>Where sounds are heard. Without loudspeakers they are silent, which is no error.</summary>
public interface IAudioOutput
{
    /// <summary>Starts a sound; the voice lets one change or stop it.</summary>
    IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0);
}
