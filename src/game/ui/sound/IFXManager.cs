using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>Plays sounds by their names, and one piece of music, as far as the player's settings allow.</summary>
public interface IFXManager
{
    /// <summary>Switches sounds and music on or off.</summary>
    void Switch(bool hasSounds, bool hasMusic);

    /// <param name="unique">Whether to do nothing if the same sound is still playing.</param>
    /// <param name="time">The position at which the sound starts, in seconds.</param>
    /// <param name="pitch">1 for the original pitch. Larger values make the sound higher and shorter.</param>
    void Play(string sourceName, float volume, bool unique = false, bool loop = false, float time = 0, float pitch = 1);

    void Stop(string sourceName);

    void UpdateVolume(string sourceName, float volume);

    /// <summary>Starts a piece of music as soon as it is composed. It repeats until it is stopped or the scene ends.</summary>
    /// <param name="compose">Runs on another thread.</param>
    void PlayMusic(string name, Func<Clip> compose, float volume);

    /// <summary>Fades the music out.</summary>
    void StopMusic();

    /// <summary>Lowers the music, so that something else is heard better.</summary>
    void AttenuateMusicVolume();

    void RestoreMusicVolume();

    /// <summary>Stops all sounds and the music, because the game ends.</summary>
    void End();
}
