/*
 * Plays sound effects by name and leaves music to a MusicPlayer. Play finds the clip, creating it
 * on first use, and records the voice, so that Stop and UpdateVolume can reach it by name later.
 * Leaving a scene stops the sounds and fades the music, while End cuts the music off at once.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

public sealed class FXManager : IFXManager
{
    /// <summary>Sounds that started less than this many seconds ago continue when the scene ends.</summary>
    const double LastMoment = 0.1;

    readonly Stage stage;
    readonly MusicPlayer music;
    /// <summary>
    /// A null is kept too, so that a name without a clip is looked up only once.
    /// </summary>
    readonly Dictionary<string, Clip?> clips = [];
    readonly List<(string Name, IVoice Voice, bool IsLoop)> playing = [];

    bool isOn = true;

    public FXManager(Stage stage, ISceneController sceneController, TaskWaiter tasks)
    {
        this.stage = stage;
        music = new MusicPlayer(stage, tasks);
        sceneController.Leaving.Add(StopAll);
    }

    public void Switch(bool hasSounds, bool hasMusic)
    {
        // Only Play reads this, so sounds that are already running continue.
        isOn = hasSounds;
        music.Switch(hasMusic);
    }

    public void Play(string sourceName, float volume, bool unique, bool loop, float time, float pitch)
    {
        if (!isOn || Find(sourceName) is not { } clip) return;
        // Finished voices have to go first, or they would count as still playing in the check for
        // unique sounds.
        playing.RemoveAll(static sound => !sound.Voice.IsPlaying);
        if (unique && playing.Exists(sound => sound.Name == sourceName)) return;
        playing.Add((sourceName, stage.Services.Audio.Play(clip, volume * clip.Gain, loop, time, pitch), loop));
    }

    public void Stop(string sourceName)
    {
        foreach (var (name, voice, _) in playing)
            if (name == sourceName) voice.Stop();
    }

    public void UpdateVolume(string sourceName, float volume)
    {
        // The clip can't be null, because only sounds with a clip get into the list. As in Play, a
        // volume of 0.5 and a gain of 0.8 give 0.4.
        foreach (var (name, voice, _) in playing)
            if (name == sourceName) voice.Volume = volume * clips[name]!.Gain;
    }

    public void PlayMusic(string name, Func<Clip> compose, float volume) => music.Play(name, compose, volume);

    public void StopMusic() => music.FadeOutAndStop();

    public void AttenuateMusicVolume() => music.Attenuate();

    public void RestoreMusicVolume() => music.FadeIn();

    public void End()
    {
        StopSounds();
        music.End();
    }

    void StopAll()
    {
        StopSounds();
        StopMusic();
    }

    /// <summary>
    /// Stops all loops, and all sounds except those that have just started, such as the click that ended the scene.
    /// </summary>
    void StopSounds()
    {
        // A click at 0.05 seconds plays on, but a loop at 0.05 seconds stops.
        foreach (var (_, voice, isLoop) in playing)
            if (isLoop || voice.Position > LastMoment) voice.Stop();
        playing.RemoveAll(static sound => !sound.Voice.IsPlaying);
    }

    Clip? Find(string name)
    {
        if (!clips.TryGetValue(name, out var clip)) clips[name] = clip = Sounds.Create(name);
        return clip;
    }
}
