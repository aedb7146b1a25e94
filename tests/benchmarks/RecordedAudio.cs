/*
 * Takes the place of a sound device by adding up all voices in one stereo buffer, left and right
 * samples alternating. Play adds a voice; each Advance appends a step of silence, lets the voices
 * add their samples to it and drops those that are over. Sound moves on only in Advance, so the
 * caller must call it once for each step of the game. SaveWav writes the buffer as 16-bit PCM.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Audio;

namespace Zorvanta.Benchmarks;

/// <summary>Mixes and records what the game plays.</summary>
sealed class RecordedAudio : IAudioOutput
{
    const int FramesAStep = (int)(Clip.Rate * Stage.FixedStep);

    readonly List<Voice> voices = [];
    readonly List<float> mix = [];

    /// <summary>
    /// A view of the list's own memory: read it before the next Advance, which may move the list to
    /// a larger array.
    /// </summary>
    public ReadOnlySpan<float> Samples => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(mix);

    /// <summary>The volumes at which each sound was played.</summary>
    public Dictionary<string, List<float>> Volumes { get; } = [];

    public IVoice Play(Clip clip, float volume, bool loop, double fromSecond = 0, float pitch = 1)
    {
        var voice = new Voice(clip, loop, fromSecond, pitch) { Volume = Math.Clamp(volume, 0, 1) };
        voices.Add(voice);
        // A sound played only at volume 0 still gets an entry, with an empty list.
        if (!Volumes.TryGetValue(clip.Name, out var volumes)) Volumes[clip.Name] = volumes = [];
        if (voice.Volume > 0) volumes.Add(voice.Volume);
        return voice;
    }

    /// <summary>Records one step of the game.</summary>
    public void Advance()
    {
        int start = mix.Count;
        mix.AddRange(new float[2 * FramesAStep]);
        foreach (var voice in voices) voice.MixInto(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(mix)[start..]);
        voices.RemoveAll(static voice => voice.IsOver);
    }

    public void SaveWav(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        int bytes = mix.Count * sizeof(short);
        file.Write("RIFF"u8);
        // The size of all that follows this field: 36 bytes of header, then the samples.
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Clip.Rate);
        file.Write(Clip.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        // Voices can add up to more than 1; such samples are cut to full scale.
        foreach (float sample in mix) file.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }

    sealed class Voice(Clip clip, bool loop, double fromSecond, float pitch) : IVoice
    {
        double place = fromSecond * Clip.Rate;
        double gain = 1;
        bool isStopped;

        public float Volume { get; set; }
        public bool IsOver { get; private set; }
        public bool IsPlaying => !isStopped && !IsOver;
        public double Position => place / Clip.Rate;

        public void Stop() => isStopped = true;

        public void MixInto(Span<float> target)
        {
            int frames = clip.Samples.Length / 2;
            for (int i = 0; i < target.Length && !IsOver; i += 2)
            {
                // A stopped voice isn't over yet: it loses an equal part of its gain each frame
                // and reaches zero after FadeOut seconds.
                if (isStopped) gain -= 1 / (IVoice.FadeOut * Clip.Rate);
                // Subtracting keeps the fraction: with 100 frames, place 100.5 goes on at 0.5, so
                // a changed pitch doesn't drift.
                if (place >= frames && loop) place -= frames;
                IsOver = place >= frames || gain <= 0;
                if (IsOver) break;
                int at = 2 * (int)place;
                float level = (float)gain * Volume / short.MaxValue;
                target[i] += clip.Samples[at] * level;
                target[i + 1] += clip.Samples[at + 1] * level;
                place += pitch;
            }
        }
    }
}
