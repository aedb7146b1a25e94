using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>
/// A repeating piece of music, written in even steps: "c4 . e4 g#4" is a note, a rest and two more notes. A voice that is shorter
/// than the piece starts again.
/// </summary>
/// <param name="step">Seconds from one note to the next.</param>
/// <param name="bars">The number of bars in the piece.</param>
/// <param name="bar">The number of steps in a bar. The first one is the loudest.</param>
sealed class Tune(string name, double step, int bars, int bar = 8)
{
    const double Loudness = -20;

    readonly Synth synth = new(step * bars * bar, isLoop: true);

    /// <param name="parts">The voice's notes, part after part.</param>
    /// <param name="ring">Seconds until a note has fallen to a tenth.</param>
    public Tune Play(string[] parts, (float Ratio, float Share)[] body, double ring, double level, double pan = 0)
    {
        Each(string.Join(' ', parts), (at, note, accent) => synth.Strike(at, Pitch(note), ring, level * accent, body, pan));
        return this;
    }

    /// <summary>A drum: "x" is a beat, "o" a soft one.</summary>
    public Tune Drum(string beats, double hertz, double ring, double level, double hiss = 0)
    {
        Each(beats, (at, beat, accent) =>
        {
            double strength = level * accent * (beat == "x" ? 1 : 0.4);
            if (hertz > 0) synth.Strike(at, hertz, ring, strength, Synth.Soft);
            if (hiss > 0) synth.Puff(at, ring * 0.6, strength * hiss, 0.8);
        });
        return this;
    }

    public Clip Finish(float room) => synth.Room(room).Loudness(Loudness).ToClip(name);

    void Each(string line, Action<double, string, double> play)
    {
        string[] notes = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < bars * bar; i++)
        {
            double accent = i % bar == 0 ? 1.2 : i % (bar / 2) == 0 ? 1 : 0.85;
            if (notes[i % notes.Length] is not "." and var note) play(i * step, note, accent);
        }
    }

    static double Pitch(string note)
    {
        int half = "c.d.ef.g.a.b".IndexOf(note[0], StringComparison.Ordinal) + (note[1] == '#' ? 1 : 0);
        return 440 * Math.Pow(2, (half - 9) / 12.0 + (note[^1] - '4'));
    }
}
