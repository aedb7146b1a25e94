using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Creates all sounds by name. The table sounds like wood and resin. The other sounds are notes of one key on a marimba, so that
/// they are in tune when several play at once.
/// </summary>
public static partial class Sounds
{
    const double C4 = 261.63, G4 = 392, A4 = 440, C5 = 523.25, D5 = 587.33, E5 = 659.25, G5 = 783.99, A5 = 880, C6 = 1046.5,
        E6 = 1318.5;

    // Loudness is given in LUFS at full volume. A good hit of a ball comes to -31, and no lasting sound should be much more than
    // twice as loud. Balls, cushions, pockets and the break are never played at full volume, hence their high values.
    static readonly Dictionary<string, Func<Synth>> Recipes = new(OfSlots())
    {
        [FXConst.BUTTON_PRESS_SOUND] = () =>
            new Synth(0.12).Strike(0, 920, 0.022, 1, Synth.Wood).Puff(0, 0.003, 0.3, 0.5).Loudness(-30),
        [FXConst.BUY_ITEM] = () => Coins(5, 0.9).Strike(0.3, C6, 0.25, 0.7, Synth.Marimba)
            .Strike(0.4, E6, 0.3, 0.7, Synth.Marimba).Room(0.25f).Loudness(-22),
        [FXConst.CHALLENGE_INVITATION] = () => Melody(1.5, 0.13, 0.35, G4, C5, E5, 0, G4, C5, G5).Loudness(-22),
        [FXConst.COIN] = () => new Synth(0.4).Strike(0, 3500, 0.07, 0.7, Synth.Metal).Strike(0.018, 4300, 0.05, 0.4, Synth.Metal)
            .Room(0.1f).Loudness(-32),
        [FXConst.COLLECTING_CHIPS] = () => Coins(12, 1.2).Room(0.15f).Loudness(-24),
        [FXConst.DICE] = () => new Synth(0.5).Strike(0, 1350, 0.02, 0.8, Synth.Wood).Strike(0.09, 1120, 0.02, 1, Synth.Wood)
            .Strike(0.16, 1480, 0.018, 0.7, Synth.Wood).Strike(0.25, 1240, 0.016, 0.5, Synth.Wood)
            .Strike(0.31, 1330, 0.014, 0.3, Synth.Wood).Room(0.12f).Loudness(-26),
        [FXConst.LEVEL_UP] = () => Melody(1, 0.07, 0.3, C5, E5, G5, C6).Loudness(-22),
        [FXConst.LEVEL_UP_AFTER_MATCH] = () =>
            Melody(2.4, 0.1, 0.45, C5, D5, E5, G5, A5, C6, 0, E6).Strike(0.7, C5, 0.9, 0.5, Synth.Soft).Loudness(-21),
        [FXConst.MATCH_LOSE_TIE] = () => Melody(1.8, 0.24, 0.5, E5, D5, A4, 0, G4).Loudness(-22),
        [FXConst.MATCH_STARTING] = () =>
            Melody(1.4, 0.14, 0.4, G4, C5, 0, G5).Strike(0.42, C5, 0.5, 0.5, Synth.Marimba).Loudness(-21),
        [FXConst.MATCH_WIN] = () => Melody(2.8, 0.12, 0.5, C5, E5, G5, C6, 0, G5, C6, E6)
            .Strike(0.84, C4, 1, 0.5, Synth.Soft).Strike(0.84, G4, 1, 0.4, Synth.Soft).Loudness(-22),
        [FXConst.PAGE_TURN] = () => new Synth(0.5).Puff(0, 0.05, 0.35, 0.45).Puff(0.07, 0.09, 0.5, 0.6)
            .Puff(0.22, 0.05, 0.9, 0.18).Strike(0.22, 190, 0.03, 0.25, Synth.Soft).Loudness(-28),
        [FXConst.PHRASE] = () => new Synth(0.3).Strike(0, G4, 0.08, 0.7, Synth.Marimba).Strike(0.06, C5, 0.1, 0.9, Synth.Marimba)
            .Loudness(-28),
        [FXConst.PRIVATE_CHAT_NOTIFICATION] = () => Melody(0.6, 0.08, 0.16, A5, E6).Loudness(-18),
        [FXConst.QUESTION] = () => Melody(1.1, 0.16, 0.3, E5, 0, A5).Loudness(-22),
        [FXConst.TIME_RUNNING_OUT] = () => Clock().Loudness(-24),
        [FXConst.TIME_UP] = () => Melody(0.9, 0.16, 0.25, A4, E5 / 2).Loudness(-12.4),
        [FXConst.YOUR_TURN] = () => Melody(0.9, 0.11, 0.3, G5, C6).Loudness(-14),
        [FXConst.SEARCH_PLAYER] = () => Search().Loudness(-24),
        [FXConst.MATCH_MATCHING] = () => Melody(1, 0.06, 0.35, C5, G5).Puff(0, 0.02, 0.2, 0.2).Loudness(-24),

        ["Ball Hit Ball Soft"] = () => new Synth(0.2).Strike(0, 1850, 0.03, 1, Synth.Soft)
            .Strike(0, 2900, 0.02, 0.35, Synth.Soft).Strike(0, 820, 0.02, 0.3, Synth.Soft).Puff(0, 0.0015, 0.1, 0.6).Loudness(-11),
        ["Ball In Hand"] = () => new Synth(0.3).Strike(0, 1500, 0.01, 0.4, Synth.Resin)
            .Strike(0, 230, 0.05, 0.8, Synth.Wood).Puff(0, 0.03, 0.25, 0.2).Loudness(-28),
        ["Breaking"] = () => Break().Loudness(-16),
        ["Foul"] = () => new Synth(0.8).Strike(0, 330, 0.16, 0.9, Synth.Wood)
            .Strike(0.17, 247, 0.24, 1, Synth.Wood).Room(0.25f).Loudness(-24),
        ["Groups"] = () => Melody(0.9, 0.09, 0.25, C5, G5, E5).Loudness(-24),
        ["Pocketing Ball"] = () => Pocket().Loudness(-11.5),
        ["Table Rail"] = () => new Synth(0.35).Strike(0, 96, 0.07, 0.3, Synth.Soft)
            .Strike(0, 310, 0.06, 1, Synth.Wood).Strike(0, 1150, 0.02, 0.35, Synth.Soft).Puff(0, 0.012, 0.5, 0.15).Loudness(-15),
        ["Stick Shot"] = () => new Synth(0.25).Strike(0, 780, 0.022, 0.8, Synth.Wood)
            .Strike(0.001, 1900, 0.01, 0.5, Synth.Resin).Strike(0, 170, 0.04, 0.6, Synth.Soft).Puff(0, 0.004, 0.6, 0.25)
            .Loudness(-25.2),
    };

    public static IEnumerable<string> Names => Recipes.Keys;

    /// <summary>Returns null if there is no sound of this name.</summary>
    public static Clip? Create(string name) =>
        Recipes.TryGetValue(name, out var recipe) ? recipe().ToClip(name) : null;

    /// <summary>Notes at even steps on a marimba; 0 is a rest.</summary>
    static Synth Melody(double seconds, double step, double ring, params ReadOnlySpan<double> notes)
    {
        var synth = new Synth(seconds);
        for (int i = 0; i < notes.Length; i++)
        {
            if (notes[i] > 0)
            {
                synth.Strike(i * step, notes[i], ring, 0.8, Synth.Marimba, synth.Vary(-0.3, 0.3))
                    .Puff(i * step, 0.003, 0.08, 0.3);
            }
        }
        return synth.Room(0.3f);
    }

    static Synth Coins(int count, double seconds)
    {
        var synth = new Synth(seconds);
        for (int i = 0; i < count; i++)
        {
            synth.Strike(
                i * 0.065 + synth.Vary(
                    0, 0.02), synth.Vary(3300, 4600), 0.05, synth.Vary(0.4, 0.9), Synth.Metal, synth.Vary(-0.5, 0.5));
        }

        return synth;
    }

    static Synth Break()
    {
        var synth = new Synth(0.7).Strike(0, 1500, 0.03, 0.8, Synth.Resin).Strike(0, 240, 0.07, 0.8, Synth.Wood)
            .Puff(0, 0.008, 0.5, 0.5);
        for (int i = 1; i <= 16; i++)
        {
            double at = 0.008 * i + synth.Vary(0, 0.004) * i;
            synth.Strike(at, synth.Vary(1900, 3000), 0.016, 0.9 / Math.Sqrt(i), Synth.Resin, synth.Vary(-0.6, 0.6));
        }
        return synth.Room(0.2f);
    }

    /// <summary>A ball hits the leather and wood of the pocket, drops, and rolls away below the table.</summary>
    static Synth Pocket()
    {
        var synth = new Synth(1.1).Strike(0, 300, 0.05, 0.8, Synth.Wood).Puff(0, 0.02, 0.8, 0.08)
            .Strike(0.11, 420, 0.04, 0.9, Synth.Wood).Strike(0.11, 1900, 0.012, 0.35, Synth.Resin).Strike(
                0.2, 360, 0.03, 0.4, Synth.Wood);
        for (int i = 0; i < 22; i++)
            synth.Strike(0.22 + i * 0.033, synth.Vary(130, 190), 0.03, 0.16 * (1 - i / 22.0), Synth.Wood);
        return synth.Room(0.25f);
    }

    /// <summary>A clock that ticks until the turn is over.</summary>
    static Synth Clock()
    {
        var synth = new Synth(12);
        for (int i = 0; i < 24; i++)
            synth.Strike(i * 0.5, i % 2 == 0 ? 1250 : 980, 0.022, 0.8, Synth.Wood).Puff(i * 0.5, 0.002, 0.3, 0.6);
        return synth;
    }

    /// <summary>A slow pulse that repeats while the game searches for an opponent.</summary>
    static Synth Search()
    {
        var synth = new Synth(2.4, isLoop: true);
        ReadOnlySpan<double> notes = [C5, G5, E5, G5];
        for (int i = 0; i < 4; i++) synth.Strike(i * 0.6, notes[i], 0.16, i == 0 ? 0.8 : 0.45, Synth.Marimba, i % 2 - 0.5);
        return synth.Room(0.4f);
    }
}
