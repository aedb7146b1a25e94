namespace Zorvanta.Game.Account;

/// <summary>What the player prefers.</summary>
public interface ISettings
{
    bool IsMusicEnable();

    bool IsFxEnable();
}
