/*
 * Takes the place of the game's sound player in tests: Play and PlayMusic pass on the name and
 * volume if a callback was given, and the other calls do nothing.
 */
using Zorvanta.Engine.Audio;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>Plays nothing, but reports the name and volume of each sound.</summary>
sealed class SoundLog(Action<string, float>? played = null) : IFXManager
{
    public void Switch(bool hasSounds, bool hasMusic) { }

    public void Play(string sourceName, float volume, bool unique, bool loop, float time, float pitch) =>
        played?.Invoke(sourceName, volume);

    public void Stop(string sourceName) { }

    public void UpdateVolume(string sourceName, float volume) { }

    /// <summary>
    /// The tune is reported without calling compose, so no clip is made.
    /// </summary>
    public void PlayMusic(string name, Func<Clip> compose, float volume) => played?.Invoke(name, volume);

    public void StopMusic() { }

    public void AttenuateMusicVolume() { }

    public void RestoreMusicVolume() { }

    public void End() { }
}
