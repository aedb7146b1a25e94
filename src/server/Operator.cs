namespace Zorvanta.Server;

/// <summary>What whoever runs the server can tell it, a line each.</summary>
public sealed class Operator(GameServer server)
{
    public const string Help =
        "Type \"maintenance\" to warn the players; \"vip NAME\", \"premium NAME\" or \"regular NAME\" to say what a player is";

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
            default:
                return Help;
        }
    }
}
