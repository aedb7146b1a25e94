namespace Zorvanta.Game.Account;

/// <summary>The settings of a player whose own are not known: everything can be heard.</summary>
public sealed class DefaultSettings : ISettings, ISettingsManager
{
    bool hasMusic = true, hasFx = true;

    ISettings ISettingsManager.Settings => this;

    public bool IsMusicEnable() => hasMusic;

    public void EnableMusic() => hasMusic = true;

    public void DisableMusic() => hasMusic = false;

    public bool IsFxEnable() => hasFx;

    public void EnableFx() => hasFx = true;

    public void DisableFx() => hasFx = false;
}
