using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

/// <summary>The log-ins that this device keeps.</summary>
public sealed class PlayerLoginDtoRepository(LocalStoreDriver driver, IEncripter encripter, ISerializer serializer)
{
    const string LOGIN = "p";
    const string GUEST_LOGIN = "g";

    /// <summary>The last player's; none when it is missing or can't be read.</summary>
    public PlayerLoginDto? Find()
    {
        if (!driver.Exists(LOGIN)) return null;
        try
        {
            return serializer.Deserialize<PlayerLoginDto>(encripter.Decode(driver.Get(LOGIN)));
        }
        catch (Exception error) when (error is FormatException or JsonException)
        {
            return null;
        }
    }

    public void Persist(PlayerLoginDto login) => driver.Persist(LOGIN, encripter.Encode(serializer.Serialize(login)));

    public void Remove() => driver.Delete(LOGIN);

    /// <summary>Forgets the log-in that the login scene offers to a guest.</summary>
    public void RemoveGuest() => driver.Delete(GUEST_LOGIN);
}
