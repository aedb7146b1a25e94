using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Greets whoever comes into the lobby with one pop-up at most.</summary>
public sealed class HomeGreetings
{
    /// <summary>The server's word for a match that a bad connection has cancelled.</summary>
    const string InvalidMatch = "connection_checker";

    readonly SortedList<Greeting, Func<bool>> greetings = [];

    public HomeGreetings(INotificationManager notices, INotificationPanelLauncher launcher) => Add(Greeting.Notice, () =>
    {
        var pending = notices.PopNotifications();
        if (pending.Count == 0) return false;
        launcher.Prompt(string.Join("\n\n", pending.Select(
            notice => notice == InvalidMatch ? Trans.Reconnection.disconnection_invalid_match : notice)));
        return true;
    });

    /// <param name="greet">Says whether it has shown something. It is asked each time that the player comes home.</param>
    public void Add(Greeting greeting, Func<bool> greet) => greetings.Add(greeting, greet);

    public void Greet() => _ = greetings.Values.Any(greet => greet());
}
