using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Slots;

/// <summary>Plays light effects on the letters above the machine, every 16 seconds and when the player wins.</summary>
public sealed class TitleLights(IReadOnlyList<TitleLetter> letters) : Component
{
    const float Interval = 16;

    // Each string is a step and tells which fifths of the letters are lit.
    static readonly string[]
        Blink = ["00000", "11111", "00000", "11111", "00000", "11111"],
        Sequence = ["00000", "10000", "11000", "11100", "11110", "11111"],
        InverseSequence = ["11111", "11110", "11100", "11000", "10000", "00000"],
        CrossSequence = ["00000", "00100", "01110", "11111"],
        CrossInverseSequence = ["11111", "01110", "00100", "00000"],
        Alternate = ["00000", "10101", "01010", "10101", "01010", "10101", "01010", "00000", "11111"],
        Appear = ["11111"];

    static readonly (string[] Steps, int Millis)[][] Shows =
    [
        [(Sequence, 125), (Blink, 300)],
        [(Alternate, 300), (InverseSequence, 250), (Appear, 0)],
        [(InverseSequence, 300), (Blink, 300)],
        [(Sequence, 75), (InverseSequence, 75), (Sequence, 75), (InverseSequence, 75), (Sequence, 300)],
        [(InverseSequence, 400), (Sequence, 100)],
        [(CrossInverseSequence, 500), (CrossSequence, 250)],
        [.. Enumerable.Repeat((CrossSequence, 120), 5), (Blink, 400)],
        [.. Enumerable.Repeat((CrossInverseSequence, 120), 5), (CrossSequence, 300)],
    ];

    int chosen;
    Tween? next;

    protected override void OnCreated() => Wait();

    /// <summary>Plays the effect for a win.</summary>
    public void Cheer() => Play([(Blink, 90), (Blink, 90), (CrossSequence, 90)]);

    void Wait() => Object.After(Interval, () =>
    {
        // The order is random, but the same each time the machine opens.
        Play(Shows[new Random(chosen++).Next(Shows.Length)]);
        Wait();
    });

    void Play(IEnumerable<(string[] Steps, int Millis)> show)
    {
        next?.Stop();
        var steps = show.SelectMany(part => part.Steps.Select(lit => (Lit: lit, part.Millis))).GetEnumerator();
        Step();

        void Step()
        {
            if (!steps.MoveNext()) return;
            for (int i = 0; i < letters.Count; i++) letters[i].Light(steps.Current.Lit[i * 5 / letters.Count] == '1');
            next = Object.After(steps.Current.Millis / 1000f, Step);
        }
    }
}
