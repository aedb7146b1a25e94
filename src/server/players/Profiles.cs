using System.Text.Json;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>
/// Stores what players choose for themselves, and returns it at each log-in: settings, country, avatar and the order of phrases.
/// </summary>
sealed class Profiles(GameServer server, Database database) : IFeature
{
    static readonly Serializer Json = new();

    public void Register(Requests requests)
    {
        requests.OnZone(ExtensionRequestTypes.SYNC_SESSION_PLAYER_REQUEST, (session, _) => server.Players.Tell(session));
        requests.OnZone<SettingsSaveRequest>(ExtensionRequestTypes.SAVE_SETTINGS_REQUEST, SaveSettings);
        requests.OnZone<UpdateSortPhrasesRequest>(ExtensionRequestTypes.UPDATE_SORT_PHRASES_REQUEST, SavePhrases);
        requests.OnZone<ChangeLocationRequest>(ExtensionRequestTypes.CHANGE_PLAYER_COUNTRY_REQUEST, ChangeCountry);
        requests.OnZone<AvatarSaveRequest>(ExtensionRequestTypes.AVATAR_SAVE_REQUEST, SaveAvatar);
        requests.OnZone<BecomeVipRequest>(ExtensionRequestTypes.BECOME_VIP_REQUEST, BecomeVip);
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        server.Guard(() => database.Execute(
            "INSERT INTO players (account, zone) VALUES (?1, ?2) ON CONFLICT DO UPDATE SET zone = excluded.zone",
            account.Id, session.Zone));
        (answer.Settings, answer.SortPhrases) = database.Query(
            "SELECT settings, phrases FROM players WHERE account = ?1", row => (row.GetString(0), row.GetString(1)), account.Id)
            .Single();
        answer.PlayerData = Json.Serialize(server.Players.Find(account.Id));
    }

    void SaveSettings(Session session, SettingsSaveRequest request) => database.Execute(
        "UPDATE players SET settings = ?2 WHERE account = ?1",
        session.Account!.Id, Json.Serialize(Read<SessionSettingsDto>(request.SerializedSettings)));

    void SavePhrases(Session session, UpdateSortPhrasesRequest request) => database.Execute(
        "UPDATE players SET phrases = ?2 WHERE account = ?1",
        session.Account!.Id, Json.Serialize(Read<List<PhraseDto>>(request.SerializePhrases)));

    /// <summary>
    /// Saves an avatar. If it contains something that the player may not use, such as a VIP item after the status has ended, the
    /// client gets the stored avatar back.
    /// </summary>
    void SaveAvatar(Session session, AvatarSaveRequest request)
    {
        long account = session.Account!.Id;
        var record = Read<AvatarDto>(request.SerializedAvatar);
        if (!AvatarValidator.IsComplete(record)) throw new SfsException("The avatar is incomplete.");
        var status = server.Players.Find(account).vipStatus;
        if (AvatarValidator.Validate(new AvatarProxy(record), server.Products.Load(account), status))
        {
            database.Execute("UPDATE players SET avatar = ?2 WHERE account = ?1", account, Json.Serialize(record));
            session.ChargeRelay(request.SerializedAvatar.Length);
            server.Directory.Announce(account);
        }
        else
        {
            server.Players.Tell(session);
        }
    }

    /// <summary>Sets the player's country, which can be changed only once.</summary>
    void ChangeCountry(Session session, ChangeLocationRequest request)
    {
        string country = request.CountryCode;
        if (!LocationDto.IsCountry(country))
            throw new SfsException($"There is no country \"{country}\".");
        database.Execute(
            "UPDATE players SET country = ?2, country_changes = country_changes + 1 WHERE account = ?1 AND country_changes = 0",
            session.Account!.Id, country.ToUpperInvariant());
    }

    /// <summary>
    /// Players can make themselves VIP on a server of their own. On a server that others can join, only the operator grants the
    /// status.
    /// </summary>
    void BecomeVip(Session session, BecomeVipRequest request)
    {
        if (server.IsAtHome) server.Players.Grant(session.Account!.Id, isVip: true, request.IsPremium);
    }

    /// <summary>Checks that the text can be read, so that no client gets back data that it can't read.</summary>
    static T Read<T>(string text)
    {
        try
        {
            return Json.Deserialize<T>(text);
        }
        catch (JsonException error)
        {
            throw new SfsException($"This is no {typeof(T).Name}.", error);
        }
    }
}
