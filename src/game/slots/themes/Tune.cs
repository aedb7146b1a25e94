using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// A piece of music that goes round, written in even steps: "c4 . e4 g#4" is a note, a rest, and two more notes. A voice that is
/// shorter than the piece begins again.
/// </summary>
sealed class Tune(string name, double step, int steps)
{
    readonly Synth synth = new(step * steps);

    /// <param name="ring">Seconds until a tenth of a note is left.</param>
    public Tune Play(string notes, (float Ratio, float Share)[] body, double ring, double level, double pan = 0)
    {
        string[] line = notes.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < steps; i++)
            if (line[i % line.Length] is not "." and var note) synth.Strike(i * step, Pitch(note), ring, level, body, pan);
        return this;
    }

    /// <summary>A drum: "x" is a beat, "o" a soft one.</summary>
    public Tune Drum(string beats, double hertz, double ring, double level, double hiss = 0)
    {
        string[] line = beats.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < steps; i++)
        {
            if (line[i % line.Length] == ".") continue;
            double strength = line[i % line.Length] == "x" ? level : level * 0.4;
            if (hertz > 0) synth.Strike(i * step, hertz, ring, strength, Synth.Soft);
            if (hiss > 0) synth.Puff(i * step, ring * 0.6, strength * hiss, 0.8);
        }
        return this;
    }

    public Clip Finish(float room) => synth.Room(room, isLoop: true).ToClip(name, isLoop: true);

    static double Pitch(string note)
    {
        int half = "c.d.ef.g.a.b".IndexOf(note[0], StringComparison.Ordinal) + (note[1] == '#' ? 1 : 0);
        return 440 * Math.Pow(2, (half - 9) / 12.0 + (note[^1] - '4'));
    }
}
