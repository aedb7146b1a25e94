using Zorvanta.Engine;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Greets a player who comes into the lobby with one pop-up; the others wait until the next time. Only the bonuses follow one
/// another. Each waits until the player has closed the one before and whatever else is open.
/// </summary>
public sealed class HomeGreetings
{
    /// <summary>The server's word for a match that a bad connection has cancelled.</summary>
    const string InvalidMatch = "connection_checker";

    /// <summary>
    /// Milliseconds in which the lobby is the player's own after a pop-up, and the coins that he has taken reach his purse.
    /// </summary>
    const int Pause = 1200;

    /// <summary>Between two looks at whether he has closed what is open.</summary>
    const int Watch = 100;

    readonly SortedList<Greeting, Func<bool>> greetings = [];
    readonly Stage stage;
    readonly MyTimer timer;
    readonly IPanelLoader panelLoader;
    readonly NotificationPanelLauncher notifications;
    int turn, nextTurn;
    Greeting? shown;
    bool wasBusy;

    public HomeGreetings(
        Stage stage, MyTimer timer, IPanelLoader panelLoader, INotificationManager moderators,
        NotificationPanelLauncher notifications, ISceneController sceneController, Notices notices)
    {
        (this.stage, this.timer, this.panelLoader, this.notifications) = (stage, timer, panelLoader, notifications);
        sceneController.Leaving.Add(() => IsPlayerHere = false);
        moderators.Pushed.Add(() =>
        {
            if (IsPlayerHere) Greet();
        });
        Add(Greeting.Notice, () =>
        {
            var pending = moderators.PopNotifications();
            if (pending.Count == 0) return false;
            if (pending.Contains(InvalidMatch)) notices.Give(Trans.Reconnection.disconnection_invalid_match);
            notifications.Prompt(string.Join("\n\n", pending.Select(
                notice => notice == InvalidMatch ? Trans.Reconnection.disconnection_invalid_match : notice)));
            return true;
        });
    }

    /// <summary>Whether he is in the lobby, whatever is open there.</summary>
    public bool IsPlayerHere { get; private set; }

    bool IsPlayerBusy =>
        !panelLoader.IsBufferEmpty() || stage.Input.Focus != null || notifications.Current != null;

    /// <param name="greet">Says whether it has shown something. It is asked each time that the player comes home.</param>
    public void Add(Greeting greeting, Func<bool> greet) => greetings.Add(greeting, greet);

    /// <summary>The player comes into the lobby, or there is something new to say to one who is there.</summary>
    public void Greet()
    {
        timer.ClearTimeout(nextTurn);
        IsPlayerHere = true;
        (turn, shown, wasBusy) = (0, null, false);
        GreetNext();
    }

    /// <summary>One of the pop-ups may be ready now. A player who has seen another since coming home sees it the next time.</summary>
    public void GreetAgain(Greeting greeting)
    {
        if (!IsPlayerHere) return;
        timer.ClearTimeout(nextTurn);
        turn = Math.Min(turn, greetings.IndexOfKey(greeting));
        GreetNext();
    }

    static bool IsBonus(Greeting greeting) => greeting is Greeting.DailyBonus or Greeting.VipBonus or Greeting.SlotsCoins;

    void GreetNext()
    {
        if (IsPlayerBusy)
        {
            wasBusy = true;
            nextTurn = timer.SetTimeout(GreetNext, Watch);
            return;
        }
        if (wasBusy)
        {
            wasBusy = false;
            nextTurn = timer.SetTimeout(GreetNext, Pause);
            return;
        }
        while (turn < greetings.Count)
        {
            var (greeting, greet) = (greetings.Keys[turn], greetings.Values[turn]);
            turn++;
            if (shown is { } before && !(IsBonus(before) && IsBonus(greeting))) return;
            if (!greet()) continue;
            shown = greeting;
            nextTurn = timer.SetTimeout(GreetNext, Watch);
            return;
        }
    }
}
