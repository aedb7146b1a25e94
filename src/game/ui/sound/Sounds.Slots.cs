/*
 * Supplies the slot machines' share of the sound table. OfSlots pairs each name with a recipe, and
 * the Recipes dictionary starts from these pairs. A recipe runs only when Create asks for its
 * name, and then builds a new Synth. Lever, Reels and Bells mix the longer sounds; the pitches and
 * Melody come from the other part of the class.
 */
namespace Zorvanta.Game.Ui;

// The slot machines: metal, springs, and bells in the same key as the other sounds.
public static partial class Sounds
{
    /// <summary>
    /// Names must differ within this list, since the dictionary's constructor throws on a
    /// duplicate. A name repeated in the initializer of Recipes replaces the one here.
    /// </summary>
    static IEnumerable<KeyValuePair<string, Func<Synth>>> OfSlots() =>
    [
        new(FXMiniSlots.LEVER, () => Lever().Loudness(-28)),
        new(FXMiniSlots.SPIN, () => Reels().Loudness(-34)),
        new(FXMiniSlots.COLUMN_STOP, () => new Synth(0.2).Strike(0, 165, 0.05, 1, Synth.Wood)
            .Strike(0, 1450, 0.012, 0.5, Synth.Resin).Strike(0.012, 640, 0.03, 0.35, Synth.Metal).Puff(0, 0.006, 0.6, 0.3)
            .Loudness(-28)),
        new(FXMiniSlots.WIN, () => Bells(1.7, 0.085, C5, E5, G5, C6, E6, 0, C6, E6).Loudness(-22)),
        new(FXMiniSlots.SMALL_WIN, () => Melody(0.6, 0.08, 0.2, E5, G5).Loudness(-25)),
        new(FXMiniSlots.EPIC_WIN, () => Bells(3.6, 0.1,
            G4, C5, E5, G5, C6, 0, G5, C6, E6, 0, C6, E6, G5 * 2, 0, E6, G5 * 2, C6 * 2, 0, C6 * 2).Loudness(-20)),
        new(FXMiniSlots.ROULETTE, () =>
            new Synth(0.06).Strike(0, 1150, 0.014, 1, Synth.Wood).Strike(0, 2600, 0.006, 0.4, Synth.Resin)
                .Loudness(-32)),
        new(FXSlots.SPIN_BUTTON, () => new Synth(0.4).Strike(0, 300, 0.05, 1, Synth.Wood)
            .Strike(0.01, 880, 0.08, 0.4, Synth.Metal).Puff(0, 0.004, 0.5, 0.5).Loudness(-27)),
        new(FXSlots.BONUS_ICON, () => Melody(1, 0.06, 0.25, G5, C6, E6).Loudness(-22)),
        new(FXSlots.BonusLevels[0], () => Bells(1.5, 0.07, C5, E5, G5, C6).Loudness(-19)),
        new(FXSlots.BonusLevels[1], () => Bells(1.6, 0.07, E5, G5, C6, E6, G5 * 2).Loudness(-18)),
        new(FXSlots.BonusLevels[2], () => Bells(1.8, 0.07, G5, C6, E6, G5 * 2, E6, G5 * 2, C6 * 2).Loudness(-17)),
        new(FXSlots.JACKPOT, () => Bells(5.5, 0.11, C5, E5, G5, C6, 0, D5, G5, A5, D5 * 2, 0, E5, A5, C6, E6, 0,
            G5, C6, E6, G5 * 2, 0, C6, E6, G5 * 2, C6 * 2, 0, E6, G5 * 2, C6 * 2, 0, C6 * 2, 0, C6 * 2).Loudness(-20)),
        new(FXSlots.SELECT_VENUE, () => Bells(1.2, 0.06, G4, C5, G5, C6).Loudness(-21)),
        new(FXMiniSlots.SELECT_CARD, () => Melody(0.9, 0.07, 0.25, E5, A5, C6).Puff(0, 0.05, 0.35, 0.35).Loudness(-24)),
        new(FXMiniSlots.CARD_TURN, () => new Synth(0.2).Puff(0, 0.02, 0.5, 0.7).Strike(0.01, A5 * 2, 0.03, 0.15, Synth.Soft)
            .Loudness(-32)),
    ];

    /// <summary>The ratchet's teeth, the spring, and the stop at the end.</summary>
    static Synth Lever()
    {
        var synth = new Synth(0.7).Puff(0, 0.02, 0.3, 0.3);
        // Seven clicks from 0.02 to 0.176 seconds, rising from 1500 to 1860 Hz, all before the
        // stop at 0.22.
        for (int i = 0; i < 7; i++) synth.Strike(0.02 + i * 0.026, 1500 + 60 * i, 0.01, 0.35, Synth.Resin);
        return synth.Strike(0.22, 120, 0.08, 1, Synth.Wood).Strike(0.22, 520, 0.12, 0.35, Synth.Metal)
            .Strike(0.3, 260, 0.16, 0.2, Synth.Metal).Puff(0.22, 0.012, 0.7, 0.2).Room(0.15f);
    }

    static Synth Reels()
    {
        // 16 steps of 0.05 seconds fill the 0.8 seconds exactly, so the beat runs on evenly when
        // the loop repeats.
        var synth = new Synth(0.8, isLoop: true);
        for (int i = 0; i < 16; i++)
        {
            // Every fourth click is higher, and the clicks move from left to middle to right.
            synth.Strike(i * 0.05, i % 4 == 0 ? 420 : 380, 0.014, 0.6, Synth.Wood, i % 3 - 1)
                .Puff(i * 0.05, 0.012, 0.2, 0.3);
        }
        // Room comes last because it echoes only what is already mixed.
        return synth.Room(0.2f);
    }

    /// <summary>Notes on bells at even steps, with falling coins; 0 is a rest.</summary>
    static Synth Bells(double seconds, double step, params ReadOnlySpan<double> notes)
    {
        // The last note must start before the end: Strike throws if a tone begins beyond the
        // buffer.
        var synth = new Synth(seconds);
        for (int i = 0; i < notes.Length; i++)
        {
            // A rest is skipped but still takes its step.
            if (notes[i] == 0) continue;
            synth.Strike(i * step, notes[i], 0.5, 0.6, Synth.Marimba, i % 3 - 1)
                .Strike(i * step, notes[i] * 2, 0.2, 0.15, Synth.Soft);
        }
        // The last coins start over half a second before the end, so they fade in time. With 1.7
        // seconds, 19 coins fall between 0.2 and 1.2.
        for (double at = 0.2; at < seconds - 0.5; at += 0.055)
            synth.Strike(at, synth.Vary(3300, 4700), 0.05, synth.Vary(0.05, 0.2), Synth.Metal, synth.Vary(-0.7, 0.7));
        return synth.Room(0.35f);
    }
}
