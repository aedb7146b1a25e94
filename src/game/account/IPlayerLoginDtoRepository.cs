namespace Zorvanta.Game.Account;

/// <summary>The log-ins that this device keeps.</summary>
public interface IPlayerLoginDtoRepository
{
    /// <summary>The last player's; none when it is missing or can't be read.</summary>
    PlayerLoginDto? Find();

    void Persist(PlayerLoginDto login);

    void Remove();

    /// <summary>Forgets the log-in that the login scene offers to a guest.</summary>
    void RemoveGuest();
}
