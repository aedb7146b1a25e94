namespace Zorvanta.Game.Account;

/// <summary>What the player prefers.</summary>
public interface ISettings
{
    bool IsMusicEnable();
    void EnableMusic();
    void DisableMusic();

    bool IsFxEnable();
    void EnableFx();
    void DisableFx();
}
