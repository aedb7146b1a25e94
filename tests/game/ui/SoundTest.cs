/*
 * Checks the sounds on two levels: the samples of the clips themselves, and the sound player as
 * the game drives it. The tests of the player give it commands, run the headless host for a while,
 * and then read from the host's audio what was played, what is still playing and how loud it is.
 * Changes of the settings and the Leaving signal reach the player without a direct call, so the
 * host has to run before a fade shows in the volume.
 */
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class SoundTest : IDisposable
{
    const string Song = "Song";

    readonly UiGame game = new();

    IFXManager Fx => game.Get<IFXManager>();

    /// <summary>
    /// Read anew at each use, so it follows the fades as the host runs.
    /// </summary>
    float Volume => game.Host.Audio.VolumeOf(Song);

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverySoundIsCleanAndNoneIsTooLoud()
    {
        foreach (string name in Sounds.Names)
        {
            var clip = Sounds.Create(name)!;
            // Judges each clip as it is heard at its loudest in the game. With a gain of 1 and a
            // volume of 0.4, a sample of 16,384 becomes 16,384 * 0.4 / 32,767, about 0.2 of full
            // level.
            float loudest = clip.Gain * LoudestVolume(name);
            float[] samples = Array.ConvertAll(clip.Samples, sample => loudest * sample / short.MaxValue);
            Assert.InRange(samples.Max(Math.Abs), 0.01f, 0.71f);
            // An average away from zero is a constant offset, which can be heard as a click where
            // the clip starts or stops.
            Assert.InRange(samples.Average(), -0.003f, 0.003f);
            Assert.InRange(Loudness.Of(samples), -36, -11);
        }

        // The hardest hits come from a break at full power.
        static float LoudestVolume(string name) => name switch
        {
            FXTable.Ball_Hit_Ball_Soft => 0.28f,
            FXTable.Table_Rail => 0.53f,
            FXTable.Breaking => 0.4f,
            FXTable.Pocketing_Ball => 0.15f,
            _ => 1,
        };
    }

    /// <summary>The standard defines its scale by a tone of 997 Hz at full level.</summary>
    [Fact]
    public void LoudnessIsMeasuredAsTheStandardDefines()
    {
        float[] samples = new float[2 * Clip.Rate];
        // The two sides alternate in the array, so it holds one second. Only the even places are
        // filled, which puts the tone on one side, and i / 2 is the number of the frame.
        for (int i = 0; i < samples.Length; i += 2) samples[i] = MathF.Sin(i / 2 * MathF.Tau * 997 / Clip.Rate);
        Assert.Equal(-3.01, Loudness.Of(samples), 1);
        // Nine values are far less than a second and not even whole pairs. They must give Silence
        // instead of an error.
        Assert.Equal(Loudness.Silence, Loudness.Of(new float[9]));
    }

    [Fact]
    public void TheEndOfEachTuneLeadsBackIntoItsBeginning()
    {
        Func<Clip>[] tunes = [EveningMusic.Compose, .. SlotsThemes.All.Select(theme => theme.Compose)];
        Parallel.ForEach(tunes, compose =>
        {
            short[] samples = compose().Samples;
            Assert.InRange(samples.Length / 2.0 / Clip.Rate, 40, 70);
            for (int side = 0; side < 2; side++)
            {
                // The first value of side 0 is samples[0] and its last samples[^2]; for side 1
                // they are samples[1] and samples[^1]. The jump from the last back to the first
                // may not exceed the greatest step within that side, so the seam doesn't stand out
                // as a click.
                int seam = Math.Abs(samples[side] - samples[^(2 - side)]), greatest = 0;
                for (int i = side + 2; i < samples.Length; i += 2)
                    greatest = Math.Max(greatest, Math.Abs(samples[i] - samples[i - 2]));
                Assert.InRange(seam, 0, greatest);
            }
        });
    }

    [Fact]
    public void EverySoundThatTheGameUsesExists()
    {
        // Reflection finds the names, so a constant added to either class is checked without a
        // change here. A public field that is no constant would make GetRawConstantValue throw.
        var names = new[] { typeof(FXConst), typeof(FXTable) }.SelectMany(type => type.GetFields())
            .Select(field => (string)field.GetRawConstantValue()!);
        Assert.Empty(names.Except(Sounds.Names));
    }

    [Fact]
    public void SoundsFollowTheSettingsAndEndWithTheScene()
    {
        // The second call adds nothing, because the sound is unique and still playing, and the
        // unknown name is passed over. Neither shows up in Played below.
        Fx.Play(FXConst.YOUR_TURN, 1, unique: true);
        Fx.Play(FXConst.YOUR_TURN, 1, unique: true);
        Fx.Play("no such sound", 1);
        // This sound has just begun again when the scene ends.
        float lap = (float)Sounds.Create(FXConst.SEARCH_PLAYER)!.Seconds;
        // Starts 0.15 seconds before the end of the lap, so the run of 0.2 seconds below carries
        // it into the next one.
        Fx.Play(FXConst.SEARCH_PLAYER, 1, loop: true, time: lap - 0.15f);
        game.Settings.HasFx = false;
        Fx.Play(FXConst.TIME_UP, 1);
        Assert.Equal([FXConst.YOUR_TURN, FXConst.SEARCH_PLAYER], game.Host.Audio.Played);
        game.Settings.HasFx = true;
        game.Host.Run(0.2);
        // The click that leads to the next scene is heard to its end.
        Fx.Play(FXConst.BUTTON_PRESS_SOUND, 1);
        game.Get<ISceneController>().Leaving.Send();
        Assert.Equal([FXConst.BUTTON_PRESS_SOUND], game.Host.Audio.Playing);
    }

    [Fact]
    public void MusicFadesWithTheSettingsAndStaysSilentWhileItIsOff()
    {
        // The clip is silent, as only its volume matters here. With two values to a frame it lasts
        // four seconds.
        Fx.PlayMusic(Song, () => new Clip(Song, new short[8 * Clip.Rate]), 0.8f);
        game.Host.WaitForMusic(Song);
        Assert.Equal(0.8f, Volume);
        Fx.AttenuateMusicVolume();
        game.Host.Run(0.4);
        Assert.Equal(0.05f, Volume, 2);
        Fx.RestoreMusicVolume();
        game.Host.Run(1.6);
        Assert.Equal(0.8f, Volume, 2);

        SwitchMusic(false);
        game.Host.Run(0.4);
        // Attenuating music that is switched off must not make it audible at 0.05. It must not
        // hold it there later either: once switched on, the music returns to 0.8 without a call of
        // RestoreMusicVolume.
        Fx.AttenuateMusicVolume();
        game.Host.Run(0.4);
        Assert.Equal(0, Volume);
        SwitchMusic(true);
        game.Host.Run(1.6);
        Assert.Equal(0.8f, Volume, 2);

        // The background silences the music as the setting does, and its volume must come back in
        // the same way.
        game.Host.Machine.IsInBackground = true;
        game.Host.Run(0.4);
        Assert.Equal(0, Volume);
        game.Host.Machine.IsInBackground = false;
        game.Host.Run(1.6);
        Assert.Equal(0.8f, Volume, 2);

        game.Get<ISceneController>().Leaving.Send();
        game.Host.Run(0.4);
        Assert.Empty(game.Host.Audio.Playing);
    }

    [Fact]
    public void TheNextScenesMusicPlaysOnWhileTheLastFadesOut()
    {
        Begin("First");
        // The first tune is playing when the scene is left, so its fading overlaps the start of
        // Song, which must still reach its full volume.
        game.Get<ISceneController>().Leaving.Send();
        Begin(Song);
        game.Host.Run(0.4);
        Assert.Equal(0.8f, Volume);

        void Begin(string name)
        {
            var written = new TaskCompletionSource<Clip>();
            // Imitates a tune that takes long to compose: the function blocks until SetResult is
            // called, after the host has run. The player must therefore compose on another thread,
            // or this test would hang.
            Fx.PlayMusic(name, () => written.Task.Result, 0.8f);
            game.Host.Run(0.4);
            written.SetResult(new Clip(name, new short[8 * Clip.Rate]));
            game.Host.WaitForMusic(name);
        }
    }

    [Fact]
    public void AButtonWithASoundOfItsOwnPlaysThatAlone()
    {
        DisplayObject[] buttons = [Buttons.Primary(() => "Play"), Buttons.Primary(() => "Dice").Sounding(FXConst.DICE)];
        foreach (var button in buttons)
        {
            game.Base.Add(button);
            game.Host.Run(0.1);
            game.Host.Click(button);
            // Both buttons are added without a position of their own, so the first has to go
            // before the second is clicked.
            button.Destroy();
        }
        Assert.Equal([FXConst.BUTTON_PRESS_SOUND, FXConst.DICE], game.Host.Audio.Played);
    }

    void SwitchMusic(bool isOn) => game.Settings.HasMusic = isOn;
}
