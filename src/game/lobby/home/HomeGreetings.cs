using Zorvanta.Engine;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// Shows one pop-up when a player enters the lobby. The others wait until the next time, except for bonuses: they all follow,
/// because the lobby counts their coins only then. A pop-up waits until the player has closed everything that is open.
/// </summary>
public sealed class HomeGreetings
{
    /// <summary>The server's notice that a match was cancelled because of a bad connection.</summary>
    const string InvalidMatch = "connection_checker";

    /// <summary>Milliseconds of pause after a pop-up. In this time, coins that the player has taken fly to their purse.</summary>
    const int Pause = 1200;

    /// <summary>Milliseconds between two checks whether everything is closed.</summary>
    const int Watch = 100;

    readonly SortedList<Greeting, Func<bool>> greetings = [];
    readonly Stage stage;
    readonly MyTimer timer;
    readonly IPanelLoader panelLoader;
    readonly NotificationPanelLauncher notifications;
    int turn, nextTurn;
    bool hasGreeted, wasBusy;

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

    /// <summary>Whether the player is in the lobby, even if a panel is open there.</summary>
    public bool IsPlayerHere { get; private set; }

    /// <summary>Whether the chat is open. It isn't a panel, but a pop-up would close it.</summary>
    public Func<bool> IsChatOpen { get; set; } = () => false;

    bool IsPlayerBusy =>
        !panelLoader.IsBufferEmpty() || stage.Input.Focus != null || notifications.Current != null || IsChatOpen();

    /// <param name="greet">Shows the pop-up if there is a reason for it, and returns whether it did.</param>
    public void Add(Greeting greeting, Func<bool> greet) => greetings.Add(greeting, greet);

    /// <summary>
    /// Starts with the first pop-up. Called when the player enters the lobby, or is there when a new notice arrives.
    /// </summary>
    public void Greet()
    {
        timer.ClearTimeout(nextTurn);
        IsPlayerHere = true;
        (turn, hasGreeted, wasBusy) = (0, false, false);
        GreetNext();
    }

    /// <summary>
    /// Called when a pop-up may have become ready. It waits for the next visit if the player has already seen another one.
    /// </summary>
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
            if (hasGreeted && !IsBonus(greeting) || !greet()) continue;
            hasGreeted = true;
            nextTurn = timer.SetTimeout(GreetNext, Watch);
            return;
        }
    }
}
