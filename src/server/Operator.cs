using Zorvanta.Contract;

namespace Zorvanta.Server;

/// <summary>What whoever runs the server can tell it at its console, a line each.</summary>
public sealed class Operator
{
    readonly Dictionary<string, Command> commands = [];

    internal Operator(GameServer server)
    {
        On("help", "", "lists what can be typed here", _ => string.Join('\n', commands.Select(
            command => $"{$"{command.Key} {command.Value.Example}",-24} {command.Value.Purpose}")));
        On("maintenance", "", "warns the players that the server will close", _ =>
        {
            server.AnnounceMaintenance();
            return "The players know that the server will close";
        });
        On("vip", "Anna", "makes a player VIP", name => Grant(name, "vip", isVip: true, isPremium: false));
        On("premium", "Anna", "makes a player premium", name => Grant(name, "premium", isVip: true, isPremium: true));
        On("regular", "Anna", "takes either from a player", name => Grant(name, "regular", isVip: false, isPremium: false));
        On("close", "Anna", "closes an account, which keeps all it has", name => SetClosed(name, isClosed: true));
        On("reopen", "Anna", "opens it again", name => SetClosed(name, isClosed: false));

        string Grant(string name, string status, bool isVip, bool isPremium) =>
            server.Players.Grant(name, isVip, isPremium) ? $"{name} is {status} now" : NobodyCalled(name);

        string SetClosed(string name, bool isClosed)
        {
            if (server.Accounts.FindByName(name) is not { } account) return NobodyCalled(name);
            server.Accounts.SetClosed(account, isClosed);
            // Whoever plays with it learns why he has to go when his game comes back.
            if (isClosed) server.FindSession(account.Id)?.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
            return $"The account of {name} is {(isClosed ? "closed" : "open again")}";
        }
    }

    /// <summary>A command that a feature of the server adds.</summary>
    /// <param name="example">What may follow the command; nothing follows it when this is empty.</param>
    /// <param name="run">Gets what follows the command, and tells what came of it.</param>
    internal void On(string command, string example, string purpose, Func<string, string> run) =>
        commands.Add(command, new(example, purpose, run));

    /// <summary>A time as the server keeps it, in the operator's own.</summary>
    internal static string Show(long unixSeconds) => $"{DateTimeOffset.FromUnixTimeSeconds(unixSeconds).ToLocalTime():yyyy-MM-dd HH:mm}";

    internal static string NobodyCalled(string name) => $"Nobody is called {name}";

    /// <returns>What came of it; it may have several lines.</returns>
    public string Run(string line)
    {
        string[] words = line.Trim().Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0 || !commands.TryGetValue(words[0], out var command)) return commands["help"].Run("");
        string rest = words.ElementAtOrDefault(1) ?? "";
        return (rest == "") == (command.Example == "")
            ? command.Run(rest) : $"Type it like this: {words[0]} {command.Example}".TrimEnd();
    }

    sealed record Command(string Example, string Purpose, Func<string, string> Run);
}
