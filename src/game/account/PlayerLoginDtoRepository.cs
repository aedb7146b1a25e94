using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>
/// The log-ins stored on this computer. Each server has its own, so that no server receives the token of another one.
/// </summary>
public sealed class PlayerLoginDtoRepository
{
    readonly LocalStoreDriver driver;
    readonly IEncripter encripter;
    readonly ISerializer serializer;
    readonly Log log;
    readonly string login, guestLogin;
    readonly HashSet<string> refusedTokens = [];

    public PlayerLoginDtoRepository(
        LocalStoreDriver driver, IEncripter encripter, ISerializer serializer, ISFSConfig sfsConfig, Log log)
    {
        (this.driver, this.encripter, this.serializer, this.log) = (driver, encripter, serializer, log);
        (login, guestLogin) = (KeyOf("p"), KeyOf("g"));

        string KeyOf(string record)
        {
            string key = sfsConfig.StoreKey(record);
            // Older versions stored the log-ins for the server inside the program without an address in the key.
            if (sfsConfig.ServerName().Length == 0 && driver.Exists(record))
            {
                if (!driver.Exists(key)) driver.Persist(key, driver.Get(record));
                driver.Delete(record);
            }
            return key;
        }
    }

    /// <summary>Returns the log-in of the last player, or null if it is missing or unreadable.</summary>
    public PlayerLoginDto? Find() => Parse(driver.Get(login));

    /// <summary>Returns the log-in of the guest account that only this computer can open, or null if there is none.</summary>
    public PlayerLoginDto? FindGuest() => ParseGuest(driver.Get(guestLogin));

    /// <summary>
    /// Stores a new guest, unless another window has stored one since. Returns the stored guest. If both windows kept their own,
    /// one of the accounts would be lost.
    /// </summary>
    public PlayerLoginDto KeepGuest(PlayerLoginDto newcomer) =>
        ParseGuest(driver.Update(guestLogin, stored => ParseGuest(stored) == null ? Format(newcomer) : stored))!;

    /// <summary>Marks a token as refused by the server. It isn't used for a guest again until the program is restarted.</summary>
    public void Refuse(string token) => refusedTokens.Add(token);

    public void Persist(PlayerLoginDto record) => driver.Persist(login, Format(record));

    public void PersistGuestPlayer(PlayerLoginDto record) => driver.Persist(guestLogin, Format(record));

    public void Remove() => driver.Delete(login);

    public void RemoveGuest() => driver.Delete(guestLogin);

    PlayerLoginDto? ParseGuest(string stored) =>
        Parse(stored) is { } guest && !refusedTokens.Contains(guest.sessionToken) ? guest : null;

    PlayerLoginDto? Parse(string stored)
    {
        if (stored.Length == 0) return null;
        try
        {
            return serializer.Deserialize<PlayerLoginDto>(encripter.Decode(stored));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            log.Warning($"The stored log-in can't be read: {error.Message}");
            return null;
        }
    }

    string Format(PlayerLoginDto record) => encripter.Encode(serializer.Serialize(record));
}
