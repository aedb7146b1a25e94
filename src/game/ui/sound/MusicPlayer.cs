using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

/// <summary>
/// Plays one piece of music at a time. While music is switched off or the window is in the background, it continues silently.
/// </summary>
sealed class MusicPlayer
{
    const float FadeoutSeconds = 0.3f, FadeinSeconds = 1.5f, AttenuatedVolume = 0.05f;

    readonly Stage stage;
    readonly TaskWaiter tasks;
    readonly DisplayObject source;
    IVoice? voice;
    string name = "";
    float volume;
    bool isOn = true, isPutAway;

    public MusicPlayer(Stage stage, TaskWaiter tasks)
    {
        (this.stage, this.tasks) = (stage, tasks);
        source = stage.Kept.Add(new DisplayObject("Music"));
        stage.TimersDue += _ => WatchWindow();
    }

    bool IsHeard => isOn && !isPutAway;

    /// <summary>
    /// Starts a piece as soon as another thread has composed it. If the same piece is still playing, it continues.
    /// </summary>
    public void Play(string name, Func<Clip> compose, float volume)
    {
        this.volume = volume;
        if (this.name == name)
        {
            // It may be fading out, because its scene has ended.
            FadeIn();
            return;
        }
        // Otherwise the end of the previous piece's fade-out would stop this one.
        source.StopTween(TweenKind.Alpha);
        End();
        this.name = name;
        tasks.Await(Task.Run(compose), written =>
        {
            if (this.name == name && voice == null)
                voice = stage.Services.Audio.Play(written.Result, IsHeard ? this.volume : 0, loop: true);
        });
    }

    public void FadeIn() => FadeTo(IsHeard ? volume : 0, FadeinSeconds);

    public void Attenuate()
    {
        if (voice?.Volume > AttenuatedVolume) FadeTo(AttenuatedVolume, FadeoutSeconds);
    }

    public void Switch(bool isOn)
    {
        this.isOn = isOn;
        Follow();
    }

    public void FadeOutAndStop()
    {
        volume = 0;
        if (FadeTo(0, FadeoutSeconds) == null) End();
    }

    public void End()
    {
        voice?.Stop();
        voice = null;
        name = "";
    }

    void WatchWindow()
    {
        if (isPutAway == stage.Services.Machine.IsInBackground) return;
        isPutAway = !isPutAway;
        Follow();
    }

    void Follow()
    {
        if (IsHeard) FadeIn();
        else FadeTo(0, FadeoutSeconds);
    }

    // The volume follows the alpha of an invisible object, so that a new fade replaces the running one.
    Tween? FadeTo(float target, float seconds)
    {
        if (voice is not { IsPlaying: true } playing) return null;
        source.Alpha = playing.Volume;
        var fade = source.FadeTo(target, seconds);
        fade.Changed = () => playing.Volume = source.Alpha;
        // The fade that ends a piece may have been replaced, because the player has put the window away or changed the settings.
        if (volume == 0) fade.Finished = End;
        return fade;
    }
}
