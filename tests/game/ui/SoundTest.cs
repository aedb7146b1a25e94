using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class SoundTest : IDisposable
{
    /// <summary>The sounds of the table are played softly, the loudest of these at a quarter of the volume.</summary>
    const float Loudest = 4;

    readonly UiGame game = new();

    IFXManager Fx => game.Get<IFXManager>();

    float Volume => game.Host.Audio.VolumeOf(Sounds.EveningMusic);

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverySoundIsClean()
    {
        foreach (string name in Sounds.Names)
        {
            var clip = Sounds.Create(name)!;
            Assert.All(clip.Samples, sample => Assert.InRange(sample, -Loudest, Loudest));
            Assert.InRange(clip.Samples.Max(), 0.3f, Loudest);
            Assert.InRange(clip.Samples.Average() / clip.Samples.Max(), -0.01, 0.01);
        }
    }

    [Fact]
    public void EverySoundThatTheGameNamesIsThere()
    {
        var names = new[] { typeof(FXConst), typeof(Game.Billiards.FXConst) }.SelectMany(type => type.GetFields())
            .Select(field => (string)field.GetRawConstantValue()!);
        Assert.Empty(names.Except(Sounds.Names));
    }

    [Fact]
    public void SoundsFollowTheSettingsAndEndWithTheScene()
    {
        Fx.Play(FXConst.YOUR_TURN, 1, unique: true);
        Fx.Play(FXConst.YOUR_TURN, 1, unique: true);
        Fx.Play("no such sound", 1);
        Fx.Play(FXConst.SEARCH_PLAYER, 1, loop: true);
        game.Settings.HasFx = false;
        Fx.Play(FXConst.TIME_UP, 1);
        Assert.Equal([FXConst.YOUR_TURN, FXConst.SEARCH_PLAYER], game.Host.Audio.Played);
        game.ChangeScene();
        Assert.Empty(game.Host.Audio.Playing);
    }

    [Fact]
    public void MusicFadesWithTheSettingsAndStaysSilentWhileItIsOff()
    {
        Fx.PlayMusic(Sounds.Create(Sounds.EveningMusic)!, 0.8f);
        Assert.Equal(0.8f, Volume);
        Fx.AttenuateMusicVolume();
        game.Host.Run(0.4);
        Assert.Equal(0.05f, Volume, 2);
        Fx.RestoreMusicVolume();
        game.Host.Run(1.6);
        Assert.Equal(0.8f, Volume, 2);

        SwitchMusic(false);
        game.Host.Run(0.4);
        Fx.AttenuateMusicVolume();
        game.Host.Run(0.4);
        Assert.Equal(0, Volume);
        SwitchMusic(true);
        game.Host.Run(1.6);
        Assert.Equal(0.8f, Volume, 2);

        game.Dispatch(CoreEvents.PRE_EXIT_SCENE);
        game.Host.Run(0.4);
        Assert.Empty(game.Host.Audio.Playing);
    }

    [Fact]
    public void AButtonSoundsAndAGuardedOneTakesOneClick()
    {
        int clicks = 0;
        var buy = game.Base.Add(Buttons.Primary(() => "Buy").With(new ProtectDoubleClickView()));
        buy.Get<Engine.Display.TouchArea>()!.Clicked = () =>
        {
            clicks++;
            if (clicks == 2) buy.SetEnabled(false);
        };
        game.Host.Run(0.1);
        game.Host.Click(buy);
        Press();
        Assert.Equal(1, clicks);
        Assert.Equal([FXConst.BUTTON_PRESS_SOUND], game.Host.Audio.Played);
        game.Host.Run(0.6);
        Press();
        game.Host.Run(0.6);
        Press();
        Assert.Equal(2, clicks);
    }

    void Press()
    {
        game.Host.Press();
        game.Host.Release();
    }

    void SwitchMusic(bool isOn) => game.Settings.HasMusic = isOn;
}
