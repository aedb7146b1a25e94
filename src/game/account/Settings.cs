using Zorvanta.Contract.Account;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The player's settings. A change applies at once, and the server stores it for the next log-in.</summary>
public sealed class Settings(
    ISession session, ISmartfoxServerMediator sfsMediator, ISerializer serializer,
    GameSettings gameSettings)
{
    const int MAX_COUNTRY_CHANGES = 1;

    SessionSettingsDto record = new();

    public Signal Changed { get; } = new();

    /// <summary>The current language by its name, such as "Portuguese".</summary>
    public string Language
    {
        get => Trans.Localizer.Language;
        set
        {
            record.language = value;
            Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(value);
            Save();
        }
    }

    public bool HasMusic
    {
        get => record.music;
        set
        {
            record.music = value;
            Save();
        }
    }

    public bool HasFx
    {
        get => record.fx;
        set
        {
            record.fx = value;
            Save();
        }
    }

    /// <summary>Whether friends may write to the player.</summary>
    public bool HasPrivateChat
    {
        get => record.privateChat == SettingsType.PRIVATE_CHAT_FRIENDS_ONLY;
        set
        {
            record.privateChat = value ? SettingsType.PRIVATE_CHAT_FRIENDS_ONLY : SettingsType.PRIVATE_CHAT_DISABLE;
            Save();
        }
    }

    /// <summary>Who may challenge the player, one of the values of <see cref="SettingsType"/>.</summary>
    public string Challenge
    {
        get => record.challenge;
        set
        {
            record.challenge = value;
            Save();
        }
    }

    public bool HasFriendshipNotification
    {
        get => record.friendsNot == SettingsType.FRIENDSHIP_NOTIFICATION_ALL;
        set
        {
            record.friendsNot = value ? SettingsType.FRIENDSHIP_NOTIFICATION_ALL : SettingsType.FRIENDSHIP_NOTIFICATION_DISABLE;
            Save();
        }
    }

    public bool IsCountryChangeAvailable => record.country < MAX_COUNTRY_CHANGES;

    public void ChangeCountry(string countryCode)
    {
        if (!IsCountryChangeAvailable) return;
        record.country++;
        session.Player?.ChangeLocation(countryCode);
        sfsMediator.RequestChangePlayerLocation(new() { CountryCode = countryCode });
        Save();
    }

    /// <summary>Applies the settings that the server has stored for the player.</summary>
    public void Begin(SessionSettingsDto kept)
    {
        record = kept;
        // A language given on the command line has priority.
        if (gameSettings.Language.Length == 0)
            Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage(record.language);
        Changed.Send();
    }

    void Save()
    {
        sfsMediator.RequestSaveSettings(new() { SerializedSettings = serializer.Serialize(record) });
        Changed.Send();
    }
}
