using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>Builds a sound from struck bodies, puffs of noise and the echo of a room.</summary>
/// <param name="isLoop">It goes round: what still rings at its end is heard at its beginning.</param>
sealed class Synth(double seconds, bool isLoop = false)
{
    /// <summary>Above this a sound would be clipped together with others.</summary>
    const float Highest = 0.7f;

    // How much higher each overtone of a body is than its lowest tone, and how loud.
    public static readonly (float Ratio, float Share)[] Wood = [(1, 1), (2.57f, 0.45f), (4.9f, 0.2f)];
    public static readonly (float Ratio, float Share)[] Marimba = [(1, 1), (3.93f, 0.22f), (9.2f, 0.05f)];
    public static readonly (float Ratio, float Share)[] Resin = [(1, 1), (1.58f, 0.6f), (2.24f, 0.4f), (2.92f, 0.2f)];
    public static readonly (float Ratio, float Share)[] Metal = [(1, 1), (1.5f, 0.5f), (2.41f, 0.6f), (3.36f, 0.3f)];
    public static readonly (float Ratio, float Share)[] Soft = [(1, 1), (2, 0.18f), (3, 0.05f)];

    /// <summary>A tone is heard until a tenth of a tenth of a tenth is left, and a little longer.</summary>
    const double AudibleRings = 3.5;

    /// <summary>After so long nothing of an echo is left.</summary>
    const int EchoSeconds = 2;

    /// <summary>
    /// Pinned, which gives them a place of their own in memory: among the finished sounds, which stay, they would leave holes
    /// that can't be given back.
    /// </summary>
    readonly float[] samples = GC.AllocateArray<float>(2 * (int)(seconds * Clip.Rate), pinned: true);
    readonly Dictionary<(double Hertz, double Ring, (float, float)[] Body), float[]> tones = [];
    readonly Random random = new(11);
    double loudness = -20;

    /// <summary>A number that differs from call to call, the same in each run.</summary>
    public double Vary(double from, double to) => from + (to - from) * random.NextDouble();

    /// <summary>Something is struck and rings out.</summary>
    /// <param name="ring">Seconds until a tenth of the tone is left.</param>
    /// <param name="pan">From -1, left, to 1, right.</param>
    public Synth Strike(double at, double hertz, double ring, double level, (float Ratio, float Share)[] body, double pan = 0)
    {
        // A tune strikes the same few tones again and again.
        if (!tones.TryGetValue((hertz, ring, body), out float[]? tone))
            tones.Add((hertz, ring, body), tone = RingOut(hertz, ring, body));
        float left = (float)(level * (1 - Math.Max(0, pan))), right = (float)(level * (1 + Math.Min(0, pan)));
        int place = Start(at);
        foreach (float sample in tone.AsSpan(0, Length(at, ring * AudibleRings)))
        {
            samples[place] += sample * left;
            samples[place + 1] += sample * right;
            if ((place += 2) == samples.Length) place = 0;
        }
        return this;
    }

    static float[] RingOut(double hertz, double ring, (float Ratio, float Share)[] body)
    {
        float[] tone = GC.AllocateArray<float>((int)(ring * AudibleRings * Clip.Rate), pinned: true);
        foreach (var (ratio, share) in body)
        {
            double turn = Math.Tau * hertz * ratio / Clip.Rate, loss = Math.Pow(0.1, MathF.Sqrt(ratio) / (ring * Clip.Rate));
            if (turn > 2.8) continue;
            // A decaying tone, each sample from the two before it.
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

    /// <summary>A short puff of noise: leather on a ball, cloth, a cushion.</summary>
    /// <param name="brightness">From 0, dull, to 1, hissing.</param>
    public Synth Puff(double at, double length, double level, double brightness)
    {
        double low = 0, loss = Math.Pow(0.1, 1 / (length * Clip.Rate));
        int place = Start(at);
        for (int rest = Length(at, length * 3); rest > 0; rest--)
        {
            low += (random.NextDouble() * 2 - 1 - low) * brightness;
            samples[place] += (float)(low * level);
            samples[place + 1] += (float)(low * level);
            level *= loss;
            if ((place += 2) == samples.Length) place = 0;
        }
        return this;
    }

    /// <summary>Adds the echo of a small room.</summary>
    public Synth Room(float amount)
    {
        for (int side = 0; side < 2; side++)
        {
            // Delays of lengths without a common beat; the sides differ a little, which gives width.
            Echo[] echoes = [new(1557 + side * 23), new(1617 + side * 23), new(1491 + side * 23), new(1422 + side * 23)];
            // What a loop's end leaves in the room is heard at its beginning.
            int end = isLoop ? Math.Max(0, samples.Length - 2 * EchoSeconds * Clip.Rate) + side : samples.Length;
            for (int i = end; i < samples.Length; i += 2) Hear(samples[i]);
            for (int i = side; i < samples.Length; i += 2) samples[i] += Hear(samples[i]) * amount / echoes.Length;

            float Hear(float sample)
            {
                float sum = 0;
                foreach (var echo in echoes) sum += echo.Next(sample);
                return sum;
            }
        }
        return this;
    }

    /// <summary>Sets how loud the sound is at full volume, in LUFS; see <see cref="Engine.Audio.Loudness"/>.</summary>
    public Synth Loudness(double lufs)
    {
        loudness = lufs;
        return this;
    }

    /// <summary>Brings the sound to its loudness, and ends it without a click.</summary>
    public Clip ToClip(string name)
    {
        tones.Clear();
        const int fade = 2 * Clip.Rate / 50;
        int end = isLoop ? samples.Length : Math.Max(0, samples.Length - fade);
        for (int i = end; i < samples.Length; i++) samples[i] *= (samples.Length - i) / (float)fade;
        float peak = 0;
        foreach (float sample in samples) peak = Math.Max(peak, Math.Abs(sample));
        float gain = Math.Min((float)Math.Pow(10, (loudness - Engine.Audio.Loudness.Of(samples)) / 20), Highest / peak);
        short[] finished = new short[samples.Length];
        for (int i = 0; i < finished.Length; i++) finished[i] = (short)MathF.Round(samples[i] * gain * short.MaxValue);
        return new Clip(name, finished);
    }

    int Start(double at) => 2 * (int)(at * Clip.Rate);

    /// <summary>How many moments of a tone are heard; only in a loop does it go on beyond the end.</summary>
    int Length(double at, double ring) =>
        Math.Min((int)(ring * Clip.Rate), (isLoop ? samples.Length : samples.Length - Start(at)) / 2);

    /// <summary>A wall far away: what reaches it comes back later and duller, again and again.</summary>
    sealed class Echo(int length)
    {
        readonly float[] way = new float[length];
        int place;
        float dull;

        public float Next(float sample)
        {
            float back = way[place];
            dull += (back - dull) * 0.45f;
            way[place] = sample + dull * 0.78f;
            if (++place == way.Length) place = 0;
            return back;
        }
    }
}
