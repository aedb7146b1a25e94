using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Account;

/// <summary>
/// The player at this device. What he pays and earns shows at once; the server books it too, and its record counts at the
/// next log-in.
/// </summary>
/// <param name="sessionToken">Logs in again; empty for guests, whom the server forgets with the connection.</param>
public sealed class SessionPlayer(PlayerDto record, string zone, string sessionToken = "") : Player(record, zone)
{
    /// <summary>Coins or points have changed.</summary>
    public event Action? Changed;

    public string SessionToken => sessionToken;

    public bool IamGuest() => sessionToken.Length == 0;

    public void AddCoins(int amount)
    {
        if (amount == 0) return;
        Record.coin.amount += amount;
        Changed?.Invoke();
    }

    public void SubstractCoins(int amount) => AddCoins(-amount);

    /// <summary>Adds points in the game kind that is played here.</summary>
    public void IncreaseScore(long points)
    {
        if (points == 0) return;
        if (Record.scores.Find(score => score.zoneAlias == Zone) is not { } score)
            Record.scores.Add(score = new() { zoneAlias = Zone });
        score.amount += points;
        Changed?.Invoke();
    }
}
