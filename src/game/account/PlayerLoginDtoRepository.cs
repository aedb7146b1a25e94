using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The log-ins that this device keeps, each for the server that gave it: no other server may see its token.</summary>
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
            // Older versions kept those of the server inside the program under the record's name alone.
            if (sfsConfig.ServerName().Length == 0 && driver.Exists(record))
            {
                if (!driver.Exists(key)) driver.Persist(key, driver.Get(record));
                driver.Delete(record);
            }
            return key;
        }
    }

    /// <summary>The last player's; none when it is missing or can't be read.</summary>
    public PlayerLoginDto? Find() => Parse(driver.Get(login));

    /// <summary>Of the account that only this device can open, unless it doesn't any more.</summary>
    public PlayerLoginDto? FindGuest() => ParseGuest(driver.Get(guestLogin));

    /// <summary>
    /// Keeps a new guest, unless another window has stored one since: returns the one that this device keeps. Two would lock one
    /// of them out for good.
    /// </summary>
    public PlayerLoginDto KeepGuest(PlayerLoginDto newcomer) =>
        ParseGuest(driver.Update(guestLogin, stored => ParseGuest(stored) == null ? Format(newcomer) : stored))!;

    /// <summary>The server has refused this token: as long as the program runs, no guest is let in by it.</summary>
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
