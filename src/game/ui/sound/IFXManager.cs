using Zorvanta.Engine.Audio;

namespace Zorvanta.Game.Ui;

/// <summary>Plays sounds by their names, and one piece of music, as far as the player's settings allow.</summary>
public interface IFXManager
{
    /// <summary>What the player wants to hear.</summary>
    void Switch(bool hasSounds, bool hasMusic);

    /// <param name="unique">Not while the same sound still plays.</param>
    /// <param name="time">The second of the sound to begin at.</param>
    /// <param name="pitch">1 as it was recorded; more is higher and shorter.</param>
    void Play(string sourceName, float volume, bool unique = false, bool loop = false, float time = 0, float pitch = 1);

    void Stop(string sourceName);

    void UpdateVolume(string sourceName, float volume);

    /// <summary>Starts a piece that goes round until the scene ends, as soon as it is written.</summary>
    /// <param name="compose">Runs on another thread.</param>
    void PlayMusic(string name, Func<Clip> compose, float volume);

    /// <summary>Makes the music step back behind something else.</summary>
    void AttenuateMusicVolume();

    void RestoreMusicVolume();

    /// <summary>The game ends: nothing of it is heard any more.</summary>
    void End();
}
