using System.Text.Json;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Account;

public sealed class PlayerLoginDtoRepository(LocalStoreDriver driver, IEncripter encripter, ISerializer serializer)
    : IPlayerLoginDtoRepository
{
    const string LOGIN = "p";
    const string GUEST_LOGIN = "g";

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

    public void RemoveGuest() => driver.Delete(GUEST_LOGIN);
}
