using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>Plays sounds by their names, and one piece of music, as far as the player's settings allow.</summary>
public interface IFXManager
{
    /// <param name="unique">Not while the same sound still plays.</param>
    /// <param name="time">The second of the sound to begin at.</param>
    void Play(string sourceName, float volume, bool unique = false, bool loop = false, float time = 0);

    /// <inheritdoc cref="Play(string, float, bool, bool, float)"/>
    void Play(Clip clip, float volume, bool unique = false, bool loop = false, float time = 0);

    void Stop(string sourceName);

    void UpdateVolume(string sourceName, float volume);

    /// <summary>Starts a piece that goes round until the scene ends.</summary>
    void PlayMusic(Clip clip, float volume);

    /// <summary>Makes the music step back behind something else.</summary>
    void AttenuateMusicVolume();

    void RestoreMusicVolume();
}
