/*
 * Composes a piece from three parts that run side by side: a marimba, a bass and a sparse upper
 * voice.
 */
using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>The quiet music of the mini slots.</summary>
public static class EveningMusic
{
    /// <summary>
    /// MusicPlayer compares names to decide whether a requested piece is already playing.
    /// </summary>
    public const string Name = "Evening";

    /// <summary>Low, so that all other sounds can be heard over the music.</summary>
    public const float Volume = 0.12f;

    /// <summary>
    /// Every part has three lines of four groups, and each group is a bar of eight notes or dots.
    /// That makes 12 bars and 96 steps, so a change must keep the parts equally long. Uses no
    /// shared state, so it can run on another thread.
    /// </summary>
    public static Clip Compose() => new Tune(Name, 0.6, bars: 12)
        .Play(["""
            c4 g4 . e4 c5 e4 g4 .  a3 e4 a4 c4 . e4 c5 .  f3 c4 . a3 c5 a3 c4 f4  g3 d4 g4 . b4 d4 g4 .
            c4 . g4 e4 c5 g4 . e4  e4 b4 . g4 e5 . b4 g4  f3 c4 a4 . c5 a4 f4 .   g3 d4 . g4 b4 g4 d4 .
            a3 e4 a4 . c5 e5 c5 .  f3 c4 f4 a4 . c5 a4 .  d4 a4 . f4 d5 . a4 f4   g3 d4 g4 b4 . d5 b4 .
            """], Synth.Marimba, 0.7, 0.3, -0.3)
        .Play(["""
            c3 . . . . . . .  a2 . . . . . . .  f2 . . . . . . .  g2 . . . . . . .
            c3 . . . . . . .  e3 . . . . . . .  f2 . . . . . . .  g2 . . . . . . .
            a2 . . . . . . .  f2 . . . . . . .  d3 . . . . . . .  g2 . . . . . . .
            """], Synth.Soft, 2, 0.7)
        .Play(["""
            . . . . e5 . . .  . . . . . . . .   . . . . a4 . . .  . . . . . . . .
            g5 . . . . . . .  . . . . b4 . . .  c5 . . . . . . .  . . . . . . . .
            e5 . . . . . . .  . . . . f5 . e5 .  d5 . . . . . . .  . . . . . . . .
            """], Synth.Soft, 1.8, 0.2, 0.4)
        .Finish(0.6f);
}
