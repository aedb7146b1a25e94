using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// The mini slots. The server draws the results and books the coins, the reels only show them, and after each round the game
/// requests the player's coins again. The player can go on after a refused or unanswered request.
/// </summary>
public sealed class MiniSlots : View, IFrameUpdated
{
    public const string RESOURCES_NAME = "Mini Slots";

    /// <summary>Seconds between two automatic spins.</summary>
    const float AutoSpinPause = 0.6f;

    /// <summary>Whether something is going on that must end before the next spin.</summary>
    bool isBusy;

    /// <summary>Whether the last spin was a free one.</summary>
    bool wasFree;

    [Inject] public MiniSlotsLogic Logic { get; set; } = null!;
    [Inject] public MiniSlotsManager Manager { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public CoinHelp CoinHelp { get; set; } = null!;
    [Inject] public EscapeTakers EscapeTakers { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    public required MiniSlotsReels Reels { get; init; }
    public required MiniSlotsLever Lever { get; init; }
    public required TitleLights Lights { get; init; }
    public required MiniSlotsConsole Console { get; init; }
    public required MiniSlotsPrize Prize { get; init; }
    public required MiniSlotsRoulette Roulette { get; init; }
    public required MiniSlotsCards Cards { get; init; }
    public required FreeSpinSign FreeSpinSign { get; init; }
    public required DisplayObject PrizeTable { get; init; }

    /// <summary>Whether the spin button could be clicked: nothing covers the machine, and it isn't closing.</summary>
    bool IsWithinReach => Stage.Find(Console.SpinButton.StagePosition)?.Object == Console.SpinButton;

    [PostConstruct]
    public void Init()
    {
        PrizeTable.IsActive = false;
        if (Session.Player is { } player) Logic.InitBet(player.Coins);
        Logic.IsAutoSpinning = false;
        Console.RenderBet(Logic);
        EscapeTakers.Add(this, () =>
        {
            if (!PrizeTable.IsActive) return false;
            ShowPrizeTable(false);
            return true;
        });
        SetBusy(true);
        Refresh();
    }

    public void Spin()
    {
        if (isBusy || Session.Player is not { } player) return;
        int bet = Logic.Bet;
        bool isFree = Logic.FreeSpins > 0;
        if (!isFree && player.Coins < bet)
        {
            Logic.IsAutoSpinning = false;
            Console.RenderBet(Logic);
            // In the waiting room, the other ways to get coins would end the search for an opponent.
            if (SceneController.IsCurrentScene(LobbyScenes.Limbo))
                Notifications.Confirm(Trans.MiniSlots.not_enough_money, () => PanelLoader.Close(Object));
            else CoinHelp.Offer(bet);
            return;
        }
        SetBusy(true);
        Turn();
        wasFree = isFree;
        if (!isFree) player.SubstractCoins(bet);
        Manager.GetSpinValue(bet, result =>
        {
            if (IsDestroyed) return;
            if (result == null)
            {
                Fail(() => Reels.Stop(PrizeTypesMiniSlots.NONE, () => EndRound(canOpenBonus: false)));
                return;
            }
            StopOn(result.Type, () =>
            {
                Logic.Take(result);
                ShowResult(result.Type, bet);
            });
        });
    }

    public void ChangeBet()
    {
        if (isBusy) return;
        if (Logic.FreeSpins > 0)
        {
            Notifications.Toast(Trans.Vars(
                Trans.MiniSlots.not_change_bet_when_free_spin, ("bet", MyUtils.NumberToPoints(Logic.Bet))));
            return;
        }
        Logic.MoreBet();
        Console.RenderBet(Logic);
    }

    public void AutoSpin()
    {
        Logic.IsAutoSpinning = !Logic.IsAutoSpinning;
        Console.RenderBet(Logic);
        // The player starts the first spin.
        if (!Logic.IsAutoSpinning || isBusy) return;
        Notifications.Toast(Trans.MiniSlots.auto_spin_begins);
        Console.SpinButton.Scale = 1.12f;
        Console.SpinButton.ScaleTo(1, Motion.Long, Ease.OutBounce);
    }

    public void ShowPrizeTable(bool isShown) => PrizeTable.IsActive = isShown;

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (Stage.Input.WentDown(Key.Enter) && Stage.Input.Focus == null && IsWithinReach) Spin();
    }

    protected override void OnDestroyed()
    {
        EscapeTakers?.Remove(this);
        // The server has already booked the result that the reels were about to show.
        if (isBusy) Server?.RequestSyncSessionPlayer();
        base.OnDestroyed();
    }

    void Turn()
    {
        Lever.Pull();
        Reels.Spin();
    }

    /// <summary>Stops the reels after a random delay, so that the response time of the server can't be noticed.</summary>
    void StopOn(string type, Action stopped) => Object.After(0.7f + 0.4f * Random.NextSingle(), () => Reels.Stop(type, stopped));

    void ShowResult(string type, int bet)
    {
        int prize = type == PrizeTypesMiniSlots.JACKPOT ? Logic.Jackpot
            : bet * PrizeTypesMiniSlots.Multipliers.GetValueOrDefault(type);
        Reels.Celebrate(type);
        switch (type)
        {
            case PrizeTypesMiniSlots.FREE_SPIN_NONE:
                FreeSpinSign.Show(() => TurnAgain(PrizeTypesMiniSlots.NONE, bet));
                break;
            case PrizeTypesMiniSlots.FREE_SPIN_SIMPLE:
                FreeSpinSign.Show(() => TurnAgain(PrizeTypesMiniSlots.SIMPLE, bet));
                break;
            case PrizeTypesMiniSlots.FREE_SPIN_DOUBLE:
                FreeSpinSign.Show(() => TurnAgain(PrizeTypesMiniSlots.DOUBLE, bet));
                break;
            case PrizeTypesMiniSlots.FREE_SPIN:
                FreeSpinSign.Show(() => EndRound());
                break;
            case PrizeTypesMiniSlots.BONUS:
                Reels.Send(ResultLine.Bonus, Console.BonusBar, () => EndRound());
                break;
            case PrizeTypesMiniSlots.RED_BONUS:
                Reels.Send(ResultLine.RedBonus, Console.RedBonusBar, () => EndRound());
                break;
            case PrizeTypesMiniSlots.JACKPOT:
                // The server's answer contained the amount.
                ShowPrize(prize, bet, () => Refresh());
                break;
            default:
                if (prize > 0) ShowPrize(prize, bet, () => EndRound());
                else EndRound();
                break;
        }
    }

    /// <summary>Spins the reels again for a result that the server has drawn and booked together with the one before.</summary>
    void TurnAgain(string type, int bet)
    {
        Turn();
        StopOn(type, () => ShowResult(type, bet));
    }

    void ShowPrize(int prize, int bet, Action hidden)
    {
        Lights.Cheer();
        Object.After(0.3f, () => Prize.Show(prize, bet, paid: () => Session.Player?.AddCoins(prize), hidden));
    }

    /// <summary>Shows the state that the server has reported, and opens the bonus of a full bar before the next spin.</summary>
    void EndRound(bool canOpenBonus = true)
    {
        Console.Render(Logic);
        Server.RequestSyncSessionPlayer();
        if (canOpenBonus && Logic.Bonus >= PrizeTypesMiniSlots.FULL_BAR)
        {
            Object.After(1, () => Roulette.Show(Logic.Multiplier));
            return;
        }
        if (canOpenBonus && Logic.RedBonus >= PrizeTypesMiniSlots.FULL_BAR)
        {
            Object.After(1, Cards.Show);
            return;
        }
        Object.After(Motion.Short, () =>
        {
            SetBusy(false);
            if (Logic.IsAutoSpinning) Object.After(AutoSpinPause - Motion.Short, SpinOn);
        });
    }

    /// <summary>
    /// Starts the next automatic spin. Waits while something covers the machine, such as the book of picture cards.
    /// </summary>
    void SpinOn()
    {
        if (!Logic.IsAutoSpinning || isBusy) return;
        if (!IsWithinReach)
        {
            Object.After(AutoSpinPause, SpinOn);
        }
        else if (wasFree && Logic.FreeSpins == 0)
        {
            // The player decides whether to go on with their own coins.
            Logic.IsAutoSpinning = false;
            Console.RenderBet(Logic);
            Notifications.Toast(Trans.Slots.free_coins_spent);
        }
        else
        {
            Spin();
        }
    }

    /// <param name="prize">Null if the server didn't answer.</param>
    internal void OnWheelStopped(int? prize)
    {
        if (prize == null) Fail(() => Refresh(canOpenBonus: false));
        else if (prize == 0) Refresh();
        else ShowPrize(prize.Value, Logic.Bet, () => Refresh());
    }

    internal void OnCardsGone(bool isAnswered)
    {
        if (isAnswered) Refresh();
        else Fail(() => Refresh(canOpenBonus: false));
    }

    void Fail(Action goOn)
    {
        Logic.IsAutoSpinning = false;
        Notifications.Toast(Trans.MiniSlots.no_answer);
        goOn();
    }

    /// <summary>Requests the state of the machine from the server. The panel closes if there is no answer.</summary>
    void Refresh(bool canOpenBonus = true) => Manager.SyncMiniSlotsStatus(status =>
    {
        if (IsDestroyed) return;
        if (status == null)
        {
            Notifications.Toast(Trans.MiniSlots.no_answer);
            PanelLoader.Close(Object);
            return;
        }
        EndRound(canOpenBonus);
    });

    void SetBusy(bool isBusy)
    {
        this.isBusy = isBusy;
        Console.SpinButton.SetEnabled(!isBusy);
    }
}
