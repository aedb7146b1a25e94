/*
 * Gives the slots tests a logged-in player whose requests read like method calls. The constructor
 * creates the account, connects and sets the balance; after that Ask sends a request and runs the
 * table until a message arrives. Spin and SpinMini build on it, and Coins reads the balance
 * straight from the server, so tests can check answers against it.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Slots;

/// <summary>A player at the slot machines who waits for each answer before the next request.</summary>
sealed class SlotsPlayer
{
    static readonly SfsSerializer Sfs = new();

    readonly Table table;
    readonly string token;

    public SlotsPlayer(Table table, string name, int coins)
    {
        var account = table.Server.Accounts.Create(name)!;
        (this.table, Account, token) = (table, account.Id, table.Server.Accounts.IssueToken(account));
        Connect();
        // Changes the balance by the difference, so it ends at exactly the wanted amount whatever
        // a new account or the login gives.
        table.Server.Coins.Change(Account, coins - Coins, "test");
    }

    public long Account { get; }

    public int Coins => table.Server.Coins.Balance(Account);

    public Guest Guest { get; private set; } = null!;

    /// <summary>The server's messages since the last request.</summary>
    public List<(string Code, SfsObject Body)> Answers { get; } = [];

    /// <summary>
    /// Each login has a new client, so the handler is attached again. Answers is kept, and collects
    /// from all connections.
    /// </summary>
    public void Connect()
    {
        Guest = table.Login(token: token);
        Guest.Client.ExtensionResponse += (code, body) => Answers.Add((code, body));
    }

    /// <summary>
    /// Returns the first message after the request, even if the server sent it unasked. Older ones
    /// are dropped first.
    /// </summary>
    public (string Code, SfsObject Body) Ask(string code, object? request = null)
    {
        Answers.Clear();
        Guest.Client.Request(code, Sfs.Serialize(request));
        table.Until(() => Answers.Count > 0);
        return Answers[0];
    }

    public T Ask<T>(string code, object? request = null) where T : notnull, new() =>
        Sfs.Deserialize(new T(), Ask(code, request).Body);

    /// <summary>Sends a request that the server handles, but loses its answer with the connection.</summary>
    public void AskAndDisconnect(string code, object request)
    {
        Guest.Client.Request(code, Sfs.Serialize(request));
        // The server must handle the request before the connection closes, or the request itself
        // could be lost too.
        table.Server.Advance();
        Guest.Client.Dispose();
        Connect();
    }

    public MiniSpinResult SpinMini(int bet = 10) =>
        Ask<MiniSpinResult>(ExtensionRequestTypes.BET_ON_MINISLOTS_REQUEST, new MiniSlotSpinRequest { Bet = bet });

    public SlotSpinResponse Spin(int betPerLine = 10, int lines = 30, string venue = "Mine") => Ask<SlotSpinResponse>(
        ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST,
        new SlotSpinRequest { BetPerLine = betPerLine, Lines = lines, Venue = venue });
}
