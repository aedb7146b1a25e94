using Zorvanta.Engine.Audio;

namespace Zorvanta.Headless;

/// <summary>Plays nothing, but records what would be heard. Its sounds last as long as real ones.</summary>
public sealed class SilentAudio(TimeProvider clock) : IAudioOutput
{
    readonly List<Voice> voices = [];

    /// <summary>The names of all sounds started, in order.</summary>
    public IEnumerable<string> Played => voices.Select(voice => voice.Name);

    /// <summary>The names of the sounds that can be heard now.</summary>
    public IEnumerable<string> Playing => voices.Where(voice => voice.IsPlaying).Select(voice => voice.Name);

    /// <summary>How loud the latest sound of a name is now.</summary>
    public float VolumeOf(string name) => voices.Last(voice => voice.Name == name).Volume;

    public IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1)
    {
        var voice = new Voice(clip.Name, clip.Seconds, loop, clock, fromSecond) { Volume = volume };
        voices.Add(voice);
        return voice;
    }

    // Doesn't keep the clip, because a long game plays many, and music takes much memory.
    sealed class Voice(string name, double seconds, bool loop, TimeProvider clock, double fromSecond) : IVoice
    {
        readonly long start = clock.GetTimestamp();
        bool isStopped;

        public string Name => name;
        public float Volume { get; set; }
        public bool IsPlaying => !isStopped && (loop || Passed < seconds);
        public double Position => seconds > 0 ? Passed % seconds : 0;

        double Passed => fromSecond + clock.GetElapsedTime(start).TotalSeconds;

        public void Stop() => isStopped = true;
    }
}
