namespace Zorvanta.Game.Ui;

/// <summary>Plays sounds by their names.</summary>
public interface IFXManager
{
    /// <param name="unique">Not while the same sound still plays.</param>
    /// <param name="time">The second of the sound to begin at.</param>
    void Play(string sourceName, float volume, bool unique = false, bool loop = false, float time = 0);

    void Stop(string sourceName);
}
