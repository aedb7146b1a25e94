using Zorvanta.Engine.Audio;

namespace Zorvanta.Engine.Headless;

/// <summary>Plays nothing and keeps in mind what was to be heard. Its sounds last as long as real ones.</summary>
public sealed class SilentAudio(TimeProvider clock) : IAudioOutput
{
    readonly List<Voice> voices = [];

    /// <summary>The names of all sounds started, in order.</summary>
    public IEnumerable<string> Played => voices.Select(voice => voice.Clip.Name);

    /// <summary>The names of the sounds that can be heard now.</summary>
    public IEnumerable<string> Playing => voices.Where(voice => voice.IsPlaying).Select(voice => voice.Clip.Name);

    /// <summary>How loud the latest sound of a name is now.</summary>
    public float VolumeOf(string name) => voices.Last(voice => voice.Clip.Name == name).Volume;

    public IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1)
    {
        var voice = new Voice(clip, loop, clock, fromSecond) { Volume = volume };
        voices.Add(voice);
        return voice;
    }

    sealed class Voice(Clip clip, bool loop, TimeProvider clock, double fromSecond) : IVoice
    {
        readonly long start = clock.GetTimestamp();
        bool isStopped;

        public Clip Clip => clip;
        public float Volume { get; set; }
        public bool IsPlaying => !isStopped && (loop || Passed < clip.Seconds);
        public double Position => clip.Seconds > 0 ? Passed % clip.Seconds : 0;

        double Passed => fromSecond + clock.GetElapsedTime(start).TotalSeconds;

        public void Stop() => isStopped = true;
    }
}
