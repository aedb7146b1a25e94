/*
 * Turns a line typed at the console into a call of a named command, and returns its answer as
 * text. The constructor registers the commands about players and announcements, and the server
 * adds its backup through On; all of them share one dictionary, in which Run looks up the first
 * word. Run also checks whether an argument is needed, and turns an exception into an answer.
 * Commands about one player go through the local function Find, which acts only if exactly one
 * account matches.
 */
using System.Security.Cryptography;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server;

/// <summary>The commands that the operator can type at the server's console.</summary>
public sealed class Operator
{
    const int NewPasswordLength = 10;

    /// <summary>
    /// Names must match exactly, including upper and lower case; adding one twice throws.
    /// </summary>
    readonly Dictionary<string, Command> commands = [];

    readonly ILogger log;

    /// <summary>
    /// The server creates this object before its Accounts and Players are set. So the commands may
    /// read these properties only when they run, not while they are being registered here.
    /// </summary>
    internal Operator(GameServer server, ILogger log)
    {
        this.log = log;
        // The list is built when help runs, so it includes commands that were added after this
        // constructor.
        On("help", "", "lists what can be typed here", _ => string.Join('\n', commands.Select(
            command => $"{$"{command.Key} {command.Value.Example}",-24} {command.Value.Purpose}")));
        On("maintenance", "", "warns the players that the server will close", _ =>
        {
            server.AnnounceMaintenance();
            return "The players know that the server will close";
        });
        On("say", "Good evening", "shows a message to all players, at a table after the match", text =>
        {
            server.SendModeratorMessage(text);
            return "The players read it in the lobby";
        });
        On("vip", "Anna", "makes a player VIP", name => Grant(name, "vip", isVip: true, isPremium: false));
        On("premium", "Anna", "makes a player premium", name => Grant(name, "premium", isVip: true, isPremium: true));
        On("regular", "Anna", "removes the VIP status", name => Grant(name, "regular", isVip: false, isPremium: false));
        On("password", "Anna", "gives a player a new password", name => Find(name, account =>
        {
            // The 32 characters leave out l, o, 0 and 1, which are easily confused when read aloud
            // or copied. Ten of them allow 32^10, about 10^15, passwords.
            string password = RandomNumberGenerator.GetString("abcdefghijkmnpqrstuvwxyz23456789", NewPasswordLength);
            server.Accounts.ChangePassword(account.Id, PasswordHash.Of(password));
            // Somebody else may be logged in to the account, who could still set its address and password.
            server.FindSession(account.Id)?.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
            return $"{account.Name} logs in with the password {password} now, and should change it in the settings";
        }));
        On("forget-email", "Anna", "removes a player's e-mail address, so that they can enter another", name => Find(name, account =>
        {
            server.Accounts.RemoveEmail(account.Id);
            return $"{account.Name} has no e-mail address now, and can enter another after the next log-in";
        }));
        On("close", "Anna", "closes an account, which keeps its data", name => SetClosed(name, isClosed: true));
        On("reopen", "Anna", "opens it again", name => SetClosed(name, isClosed: false));

        string Grant(string name, string status, bool isVip, bool isPremium) => Find(name, account =>
        {
            server.Players.Grant(account.Id, isVip, isPremium);
            return $"{account.Name} is {status} now";
        });

        string SetClosed(string name, bool isClosed) => Find(name, account =>
        {
            server.Accounts.SetClosed(account, isClosed);
            // The client reconnects, and then tells the player that the account is closed.
            if (isClosed) server.FindSession(account.Id)?.Disconnect(DisconnectionTypes.CONNECTION_CHECKER);
            return $"The account of {account.Name} is {(isClosed ? "closed" : "open again")}";
        });

        // With several matches nothing is run; the answer lists their names, so that the operator
        // can type a more exact one.
        string Find(string name, Func<Account, string> run) => server.Accounts.FindShown(name) switch
        {
            [] => NobodyCalled(name),
            [var account] => run(account),
            var several => $"Which one? {string.Join(", ", several.Select(account => account.Name))}",
        };
    }

    /// <summary>Adds a command.</summary>
    /// <param name="example">An example of the command's argument; empty if it has none.</param>
    /// <param name="run">Gets the argument and returns the answer.</param>
    internal void On(string command, string example, string purpose, Func<string, string> run) =>
        commands.Add(command, new(example, purpose, run));

    /// <summary>Formats a stored time in the operator's time zone.</summary>
    internal static string Show(long unixSeconds) =>
        $"{DateTimeOffset.FromUnixTimeSeconds(unixSeconds).ToLocalTime():yyyy-MM-dd HH:mm}";

    internal static string NobodyCalled(string name) => $"Nobody is called {name}";

    /// <returns>The answer, which may have several lines.</returns>
    public string Run(string line)
    {
        // Splits only at the first gap, so the argument keeps its own spaces: "say Good evening"
        // becomes "say" and "Good evening". A blank line gives no words, and so shows the help.
        string[] words = line.Trim().Split(' ', 2, StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0 || !commands.TryGetValue(words[0], out var command)) return commands["help"].Run("");
        string rest = words.ElementAtOrDefault(1) ?? "";
        // Argument and example must be both empty or both present: "vip" alone is answered with
        // "Type it like this: vip Anna", and "help me" with "Type it like this: help".
        if ((rest == "") != (command.Example == "")) return $"Type it like this: {words[0]} {command.Example}".TrimEnd();
        try
        {
            return command.Run(rest);
        }
        catch (Exception error)
        {
            // Logs the command's name without its argument.
            log.LogError(error, "The command \"{Command}\" has failed", words[0]);
            return $"That has failed: {error.Message}";
        }
    }

    sealed record Command(string Example, string Purpose, Func<string, string> Run);
}
