using Zorvanta.Contract;

namespace Zorvanta.Server;

/// <summary>What whoever runs the server can tell it, a line each.</summary>
public sealed class Operator(GameServer server)
{
    public const string Help =
        "Type \"maintenance\" to warn the players; \"vip NAME\", \"premium NAME\" or \"regular NAME\" to say what a player is; " +
        "\"close NAME\" or \"reopen NAME\" for an account";

    /// <returns>What came of it.</returns>
    public string Run(string line)
    {
        string[] words = line.Trim().Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        switch (words)
        {
            case ["maintenance"]:
                server.AnnounceMaintenance();
                return "The players know that the server will close";
            case ["vip" or "premium" or "regular", var name]:
                return server.Players.Grant(name, isVip: words[0] != "regular", isPremium: words[0] == "premium")
                    ? $"{name} is {words[0]} now" : $"Nobody is called {name}";
            case ["close" or "reopen", var name]:
                return SetClosed(name, isClosed: words[0] == "close")
                    ? $"The account of {name} is {(words[0] == "close" ? "closed" : "open again")}" : $"Nobody is called {name}";
            default:
                return Help;
        }
    }

    /// <summary>Whoever plays with it learns why he has to go when his game comes back.</summary>
    bool SetClosed(string name, bool isClosed)
    {
        if (server.Accounts.FindByName(name) is not { } account) return false;
        server.Accounts.SetClosed(account, isClosed);
        if (isClosed) server.FindSession(account.Id)?.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
        return true;
    }
}
