using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The log-ins that this device keeps, each for the server that gave it: no other server may see its token.</summary>
public sealed class PlayerLoginDtoRepository(
    LocalStoreDriver driver, IEncripter encripter, ISerializer serializer, ISFSConfig sfsConfig)
{
    readonly string login = KeyOf("p", sfsConfig);
    readonly string guestLogin = KeyOf("g", sfsConfig);
    readonly HashSet<string> refusedTokens = [];

    /// <summary>The last player's; none when it is missing or can't be read.</summary>
    public PlayerLoginDto? Find() => Read(login);

    /// <summary>Of the account that only this device can open, unless it doesn't any more.</summary>
    public PlayerLoginDto? FindGuest() =>
        Read(guestLogin) is { } guest && !refusedTokens.Contains(guest.sessionToken) ? guest : null;

    /// <summary>The server has refused this token: as long as the program runs, no guest is let in by it.</summary>
    public void Refuse(string token) => refusedTokens.Add(token);

    public void Persist(PlayerLoginDto record) => Write(login, record);

    public void PersistGuestPlayer(PlayerLoginDto record) => Write(guestLogin, record);

    public void Remove() => driver.Delete(login);

    public void RemoveGuest() => driver.Delete(guestLogin);

    PlayerLoginDto? Read(string key)
    {
        if (!driver.Exists(key)) return null;
        try
        {
            return serializer.Deserialize<PlayerLoginDto>(encripter.Decode(driver.Get(key)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            return null;
        }
    }

    void Write(string key, PlayerLoginDto record) => driver.Persist(key, encripter.Encode(serializer.Serialize(record)));

    static string KeyOf(string record, ISFSConfig server) =>
        server.ServerName().Length == 0 ? record : $"{record} {server.ServerName()}:{server.ServerPort()}";
}
