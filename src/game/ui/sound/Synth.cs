using System.Numerics;
using System.Runtime.InteropServices;
using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>Builds a sound from the tones of struck objects, bursts of noise and the echo of a room.</summary>
/// <param name="isLoop">Whether the sound repeats. Tones that outlast its end then continue at its beginning.</param>
sealed class Synth(double seconds, bool isLoop = false)
{
    // The tones of each material: their frequency in relation to the lowest one, and their loudness.
    public static readonly (float Ratio, float Share)[] Wood = [(1, 1), (2.57f, 0.45f), (4.9f, 0.2f)];
    public static readonly (float Ratio, float Share)[] Marimba = [(1, 1), (3.93f, 0.22f), (9.2f, 0.05f)];
    public static readonly (float Ratio, float Share)[] Resin = [(1, 1), (1.58f, 0.6f), (2.24f, 0.4f), (2.92f, 0.2f)];
    public static readonly (float Ratio, float Share)[] Metal = [(1, 1), (1.5f, 0.5f), (2.41f, 0.6f), (3.36f, 0.3f)];
    public static readonly (float Ratio, float Share)[] Soft = [(1, 1), (2, 0.18f), (3, 0.05f)];

    /// <summary>
    /// The length of a tone, as a multiple of the time in which it falls to a tenth. After 3 such times, a thousandth is left.
    /// </summary>
    const double AudibleRings = 3.5;

    /// <summary>The time after which an echo can't be heard any more.</summary>
    const int EchoSeconds = 2;

    readonly float[] left = Silence(seconds), right = Silence(seconds);
    readonly Dictionary<(double Hertz, double Ring, (float, float)[] Body), float[]> tones = [];
    readonly Random random = new(11);
    double loudness = -20;

    /// <summary>Returns a random number. The sequence is the same in each run.</summary>
    public double Vary(double from, double to) => from + (to - from) * random.NextDouble();

    /// <summary>Adds the tone of a struck object, which fades away.</summary>
    /// <param name="ring">Seconds until the tone has fallen to a tenth.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public Synth Strike(double at, double hertz, double ring, double level, (float Ratio, float Share)[] body, double pan = 0)
    {
        // Tunes repeat the same few tones, so each is calculated only once.
        if (!tones.TryGetValue((hertz, ring, body), out float[]? tone))
            tones.Add((hertz, ring, body), tone = RingOut(hertz, ring, body));
        var heard = tone.AsSpan(0, Length(at, ring * AudibleRings));
        Mix(heard, (float)(level * (1 - Math.Max(0, pan))), left, Start(at));
        Mix(heard, (float)(level * (1 + Math.Min(0, pan))), right, Start(at));
        return this;
    }

    /// <summary>Adds a tone to one channel, four samples at a time. What exceeds the end continues at the beginning.</summary>
    static void Mix(ReadOnlySpan<float> tone, float level, Span<float> side, int start)
    {
        int untilEnd = Math.Min(tone.Length, side.Length - start);
        var target = side.Slice(start, untilEnd);
        var targets = MemoryMarshal.Cast<float, Vector4>(target);
        var tones = MemoryMarshal.Cast<float, Vector4>(tone);
        for (int i = 0; i < targets.Length; i++) targets[i] += tones[i] * level;
        for (int i = 4 * targets.Length; i < untilEnd; i++) target[i] += tone[i] * level;
        if (untilEnd < tone.Length) Mix(tone[untilEnd..], level, side, 0);
    }

    static float[] RingOut(double hertz, double ring, (float Ratio, float Share)[] body)
    {
        float[] tone = Silence(ring * AudibleRings);
        foreach (var (ratio, share) in body)
        {
            double turn = Math.Tau * hertz * ratio / Clip.Rate, loss = Math.Pow(0.1, MathF.Sqrt(ratio) / (ring * Clip.Rate));
            if (turn > 2.8) continue;
            // A decaying sine wave. Each sample is calculated from the two before it.
            double before = 0, now = Math.Sin(turn) * share, next = 2 * loss * Math.Cos(turn), keep = -loss * loss;
            int length = (int)(tone.Length / MathF.Sqrt(ratio));
            for (int i = 0; i < length; i++)
            {
                tone[i] += (float)now;
                (before, now) = (now, next * now + keep * before);
            }
        }
        return tone;
    }

    /// <summary>Adds a short burst of noise, as from leather on a ball, cloth or a cushion.</summary>
    /// <param name="brightness">From 0, dull, to 1, hissing.</param>
    public Synth Puff(double at, double length, double level, double brightness)
    {
        double low = 0, loss = Math.Pow(0.1, 1 / (length * Clip.Rate));
        int place = Start(at);
        for (int rest = Length(at, length * 3); rest > 0; rest--)
        {
            low += (random.NextDouble() * 2 - 1 - low) * brightness;
            left[place] += (float)(low * level);
            right[place] += (float)(low * level);
            level *= loss;
            if (++place == left.Length) place = 0;
        }
        return this;
    }

    /// <summary>Adds the echo of a small room.</summary>
    public Synth Room(float amount)
    {
        // The echoes of the left and right channel differ slightly, which makes the room sound wider.
        AddEchoes(left, amount, new(0));
        AddEchoes(right, amount, new(23));
        return this;
    }

    void AddEchoes(float[] side, float amount, Echoes echoes)
    {
        // In a loop, the echo of the end is heard at the beginning.
        int end = isLoop ? Math.Max(0, side.Length - EchoSeconds * Clip.Rate) : side.Length;
        for (int i = end; i < side.Length; i++) echoes.Next(side[i]);
        for (int i = 0; i < side.Length; i++) side[i] += echoes.Next(side[i]) * amount / 4;
    }

    /// <summary>Sets how loud the sound is at full volume, in LUFS; see <see cref="Engine.Audio.Loudness"/>.</summary>
    public Synth Loudness(double lufs)
    {
        loudness = lufs;
        return this;
    }

    /// <summary>
    /// Scales the sound to its loudness, and fades out its end to avoid a click. What samples can't hold becomes the clip's gain.
    /// </summary>
    public Clip ToClip(string name)
    {
        tones.Clear();
        const int fade = Clip.Rate / 50;
        for (int i = isLoop ? left.Length : Math.Max(0, left.Length - fade); i < left.Length; i++)
        {
            left[i] *= (left.Length - i) / (float)fade;
            right[i] *= (left.Length - i) / (float)fade;
        }
        float peak = Math.Max(PeakOf(left), PeakOf(right));
        float gain = (float)Math.Pow(10, (loudness - Engine.Audio.Loudness.Of(left, right)) / 20);
        float scale = Math.Min(gain, 1 / peak);
        short[] finished = new short[2 * left.Length];
        for (int i = 0; i < left.Length; i++)
        {
            finished[2 * i] = (short)MathF.Round(left[i] * scale * short.MaxValue);
            finished[2 * i + 1] = (short)MathF.Round(right[i] * scale * short.MaxValue);
        }
        return new Clip(name, finished, gain / scale);
    }

    static float PeakOf(float[] side)
    {
        var peaks = Vector4.Zero;
        foreach (var samples in MemoryMarshal.Cast<float, Vector4>(side)) peaks = Vector4.Max(peaks, Vector4.Abs(samples));
        float peak = Math.Max(Math.Max(peaks.X, peaks.Y), Math.Max(peaks.Z, peaks.W));
        foreach (float sample in side.AsSpan(side.Length / 4 * 4)) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    /// <summary>
    /// Returns an empty buffer. It is pinned, so that it is allocated apart from the finished sounds: between them, it would
    /// later leave gaps that can't be returned to the system. It is cleared at once, because memory that is read before it is
    /// written costs the system twice the work.
    /// </summary>
    static float[] Silence(double seconds)
    {
        float[] samples = GC.AllocateUninitializedArray<float>((int)(seconds * Clip.Rate), pinned: true);
        Array.Clear(samples);
        return samples;
    }

    static int Start(double at) => (int)(at * Clip.Rate);

    /// <summary>The number of samples of a tone that are heard. Only in a loop may the tone exceed the end.</summary>
    int Length(double at, double ring) =>
        Math.Min((int)(ring * Clip.Rate), isLoop ? left.Length : left.Length - Start(at));

    /// <summary>The echoes from four distant walls. Each repeats, duller every time.</summary>
    struct Echoes(int detour)
    {
        /// <summary>The length of the ring buffer: longer than the longest delay, and a power of two.</summary>
        const int Longest = 2048;

        readonly Vector4[] way = new Vector4[Longest];
        Vector4 dull;
        int place;

        public float Next(float sample)
        {
            // The delays in samples. They have no common rhythm.
            var back = new Vector4(Before(1557).X, Before(1617).Y, Before(1491).Z, Before(1422).W);
            dull += (back - dull) * 0.45f;
            way[place++ % Longest] = new Vector4(sample) + dull * 0.78f;
            return Vector4.Sum(back);
        }

        readonly Vector4 Before(int length) => way[(place - length - detour) & (Longest - 1)];
    }
}
