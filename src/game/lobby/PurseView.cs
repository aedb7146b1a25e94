/*
 * Polls the session in each frame and rewrites the label when the number of coins differs from the
 * last one shown, so a change of the balance needs no event.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Shows the player's coins, as they are at any moment.</summary>
public sealed class PurseView : View, IFrameUpdated
{
    /// <summary>
    /// Null until the first frame, so that a balance of 0 is written once too.
    /// </summary>
    int? shown;

    [Inject] public ISession Session { get; set; } = null!;

    void IFrameUpdated.OnFrame(float seconds)
    {
        int coins = Session.Player?.Coins ?? 0;
        if (shown == coins) return;
        shown = coins;
        Object.Find("Amount")!.Get<Label>()!.Text = MyUtils.NumberToPoints(coins);
    }
}
