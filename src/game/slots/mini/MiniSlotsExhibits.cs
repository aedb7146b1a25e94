/*
 * Registers sample states of the mini slots in the gallery. Each entry opens the real panel, feeds
 * a prepared status to MiniSlotsManager in place of a server answer, and may then run an extra
 * step on the open machine.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The mini slots in the gallery, with made-up answers of the server.</summary>
static class MiniSlotsExhibits
{
    public static void AddTo(Gallery gallery)
    {
        Add("Small slots", new() { Bonus = 9, RedBonus = 17 });
        Add("Small slots, wheel", new() { Bonus = PrizeTypesMiniSlots.FULL_BAR });
        // EndRound checks Bonus before RedBonus, so the cards open only while the first bar isn't
        // full.
        Add("Small slots, cards", new() { RedBonus = PrizeTypesMiniSlots.FULL_BAR });
        Add("Small slots, free spins", new() { SerializedFreeSpins = """[{"betCoins":{"amount":250},"freeSpins":3}]""" });
        // The prize is 250 times the bet: 1,250,000 / 5000.
        Add("Small slots, epic prize", new(), machine => machine.Prize.Show(1_250_000, 5000, () => { }, () => { }));
        Add("Small slots, prizes", new(), machine => machine.ShowPrizeTable(true));

        void Add(string name, MiniSlotsUserAndSharedStatus status, Action<MiniSlots>? show = null)
        {
            (status.Jackpot, status.Multiplier, status.RedMultiplier) = (1_234_567, 2.5f, 1.2f);
            // Gives entries without free spins an empty JSON list.
            if (status.SerializedFreeSpins.Length == 0) status.SerializedFreeSpins = "[]";
            gallery.Add(name, services =>
            {
                var machine = services.Get<IPanelLoader>().Go<MiniSlots>(new AlphaPanelLoaderModel(MiniSlots.RESOURCES_NAME));
                services.Get<MiniSlotsManager>().AddUserAndSharedStatus(status);
                show?.Invoke(machine);
            });
        }
    }
}
