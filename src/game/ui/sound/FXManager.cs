using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class FXManager : IFXManager
{
    readonly Stage stage;
    readonly Settings settings;
    readonly MusicPlayer music;
    readonly Dictionary<string, Clip?> clips = [];
    readonly List<(string Name, IVoice Voice)> playing = [];

    public FXManager(Stage stage, Settings settings, Dispatcher dispatcher)
    {
        (this.stage, this.settings) = (stage, settings);
        music = new MusicPlayer(stage, () => settings.HasMusic);
        dispatcher.AddListener(CoreEvents.PRE_EXIT_SCENE, StopAll);
        dispatcher.AddListener(CoreEvents.SESSION_SETTINGS_UPDATED, music.FollowSettings);
    }

    public void Play(string sourceName, float volume, bool unique, bool loop, float time)
    {
        if (Find(sourceName) is { } clip) Play(clip, volume, unique, loop, time);
    }

    public void Play(Clip clip, float volume, bool unique, bool loop, float time)
    {
        if (!settings.HasFx) return;
        playing.RemoveAll(static sound => !sound.Voice.IsPlaying);
        if (unique && playing.Exists(sound => sound.Name == clip.Name)) return;
        playing.Add((clip.Name, stage.Services.Audio.Play(clip, volume, loop, time)));
    }

    public void Stop(string sourceName)
    {
        foreach (var (name, voice) in playing)
            if (name == sourceName) voice.Stop();
    }

    public void UpdateVolume(string sourceName, float volume)
    {
        foreach (var (name, voice) in playing)
            if (name == sourceName) voice.Volume = volume;
    }

    public void PlayMusic(Clip clip, float volume) => music.Play(clip, volume);

    public void AttenuateMusicVolume() => music.Attenuate();

    public void RestoreMusicVolume() => music.FadeIn();

    void StopAll()
    {
        foreach (var (_, voice) in playing) voice.Stop();
        playing.Clear();
        music.FadeOutAndStop();
    }

    Clip? Find(string name)
    {
        if (!clips.TryGetValue(name, out var clip)) clips[name] = clip = Sounds.Create(name);
        return clip;
    }
}
