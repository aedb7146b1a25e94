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

    /// <summary>The last player's; none when it is missing or can't be read.</summary>
    public PlayerLoginDto? Find()
    {
        if (!driver.Exists(login)) return null;
        try
        {
            return serializer.Deserialize<PlayerLoginDto>(encripter.Decode(driver.Get(login)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            return null;
        }
    }

    public void Persist(PlayerLoginDto record) => driver.Persist(login, encripter.Encode(serializer.Serialize(record)));

    public void Remove() => driver.Delete(login);

    /// <summary>Forgets the log-in that the login scene offers to a guest.</summary>
    public void RemoveGuest() => driver.Delete(guestLogin);

    static string KeyOf(string record, ISFSConfig server) =>
        server.ServerName().Length == 0 ? record : $"{record} {server.ServerName()}:{server.ServerPort()}";
}
