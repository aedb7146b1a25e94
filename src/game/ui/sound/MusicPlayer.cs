using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>One piece at a time. While the player has music switched off, it goes on in silence.</summary>
sealed class MusicPlayer(Stage stage, Func<bool> isEnabled)
{
    const float FadeoutSeconds = 0.3f, FadeinSeconds = 1.5f, AttenuatedVolume = 0.05f;

    readonly DisplayObject source = stage.Kept.Add(new DisplayObject("Music"));
    IVoice? voice;
    string name = "";
    float volume;

    public void Play(Clip clip, float volume)
    {
        this.volume = volume;
        if (voice is { IsPlaying: true } && name == clip.Name)
        {
            // It may be on its way out with the scene that it was for.
            FadeIn();
            return;
        }
        voice?.Stop();
        name = clip.Name;
        voice = stage.Services.Audio.Play(clip, isEnabled() ? volume : 0, loop: true);
        source.StopTween(TweenKind.Alpha);
    }

    public void FadeIn() => FadeTo(isEnabled() ? volume : 0, FadeinSeconds);

    public void Attenuate()
    {
        if (voice?.Volume > AttenuatedVolume) FadeTo(AttenuatedVolume, FadeoutSeconds);
    }

    public void FollowSettings()
    {
        if (isEnabled()) FadeIn();
        else FadeTo(0, FadeoutSeconds);
    }

    public void FadeOutAndStop()
    {
        if (FadeTo(0, FadeoutSeconds) is { } fade) fade.Finished = voice!.Stop;
    }

    // The source's transparency is the volume, so that a new fade takes over from the running one.
    Tween? FadeTo(float target, float seconds)
    {
        if (voice is not { IsPlaying: true } playing) return null;
        source.Alpha = playing.Volume;
        var fade = source.FadeTo(target, seconds);
        fade.Changed = () => playing.Volume = source.Alpha;
        return fade;
    }
}
