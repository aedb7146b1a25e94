using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>
/// The course of the game in a venue: a spin, what it has won, a card when the bonus bar is full, and the next spin. The server
/// decides and books everything; what the player pays and wins here only shows it sooner.
/// </summary>
public sealed class SlotsController : View
{
    const int RunUp = 1300, FastRunUp = 800, LongestSpin = 20000;
    const int Pause = 800, LongPause = 2000;

    /// <summary>Others fill the jackpot, too.</summary>
    const int RefreshMillis = 6000;

    /// <summary>While the bar of a full level empties.</summary>
    const int VenueBonusMillis = 1500;

    /// <summary>The player sees what the spin has brought before the cards of a full bonus bar cover it.</summary>
    const int BonusCardsMillis = 2200;

    /// <summary>The winning lines are seen before the banner with the coins.</summary>
    const int LineMillis = 900;

    SlotsState state;
    SlotSpinResponse? result;
    int nextSpin, watchdog;

    /// <summary>The last spin has cost the player nothing of his own.</summary>
    bool wasFree;

    /// <summary>In the lobby.</summary>
    bool doFreeCoinsWait;

    [Inject] public SlotsManager SlotsManager { get; set; } = null!;
    [Inject] public SlotsConsoleStatus ConsoleStatus { get; set; } = null!;
    [Inject] public SlotsUserStatus UserStatus { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public ISerializer Serializer { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public required SlotsTheme Theme { get; init; }
    public required SlotsSymbolFrameView Reels { get; init; }
    public required SlotsPrizeAnimator PrizeAnimator { get; init; }
    public required SlotsPrizeBannerView Banner { get; init; }
    public required SlotsBonusCards BonusCards { get; init; }
    public required DisplayObject SpinButton { get; init; }

    /// <summary>A few coins for a smaller win.</summary>
    public required DisplayObject Coins { get; init; }

    public bool IsSpinning => state == SlotsState.Spinning;

    SessionPlayer Player => Session.Player!;

    bool CanPay => Player.Coins + UserStatus.FreeCoins >= ConsoleStatus.TotalBet;

    [PostConstruct]
    public void Initialize()
    {
        SpinButton.SetEnabled(false);
        ConsoleStatus.Suit(Player.Coins, Theme.ChoosesLines);
        Enter();
        // Whoever has got a name meanwhile has logged in by it, and the server forgets where he is.
        Listen(Session.LoggedIn, Enter);
        SlotsManager.GetVenueStatus(Theme.Name, status =>
        {
            if (status == null)
            {
                Leave(Trans.Slots.no_answer);
                return;
            }
            Take(status);
            Timer.SetInterval(Refresh, RefreshMillis);
            if (SlotsBanners.VenueBonus(status) is { } unpaid)
            {
                PayVenueBonus(unpaid, GoOn);
                Server.RequestSyncSessionPlayer();
            }
            else if (status.FreeCoins == 0)
            {
                GoOn();
            }
            else
            {
                Banner.ShowPrize(SlotsBanners.FreeCoins(status.FreeCoins), GoOn);
            }
        });
    }

    public void Spin()
    {
        if (state != SlotsState.Ready) return;
        Timer.ClearTimeout(nextSpin);
        if (!CanPay)
        {
            ConsoleStatus.UpdateAutoSpin(false);
            Notifications.Toast(ExplainLack());
            return;
        }
        Change(SlotsState.Spinning);
        result = null;
        PrizeAnimator.StopAllAnimations();
        ConsoleStatus.UpdateLastPrize(null);
        Reels.StartSpin(ShowResult);
        int free = Math.Min(UserStatus.FreeCoins, ConsoleStatus.TotalBet);
        wasFree = free == ConsoleStatus.TotalBet;
        Player.SubstractCoins(ConsoleStatus.TotalBet - free);
        UserStatus.UpdateFreeCoins(UserStatus.FreeCoins - free);
        if (free > 0) Player.SlotsFreeCoins = UserStatus.FreeCoins;
        Timer.SetTimeout(AskForResult, ConsoleStatus.FastSpin ? FastRunUp : RunUp);
        watchdog = Timer.SetTimeout(() => Leave(Trans.Slots.no_answer), LongestSpin);
    }

    /// <summary>Takes what is shown of the last spin away.</summary>
    public void Idle() => PrizeAnimator.StopAllAnimations();

    void Enter() => Server.RequestEnterSlotsVenue(new() { Venue = Theme.Name });

    void Take(SlotsVenueStatusResponse status)
    {
        doFreeCoinsWait = status.FreeCoins == 0
            && Serializer.Deserialize<DateTimeOffset>(status.NextFreeCoins)
                <= Serializer.Deserialize<DateTimeOffset>(status.ServerTime);
        UserStatus.Update(status);
    }

    void Refresh()
    {
        if (state != SlotsState.Ready) return;
        SlotsManager.GetVenueStatus(Theme.Name, status =>
        {
            // What a spin has begun to show is newer.
            if (status != null && state == SlotsState.Ready) Take(status);
        });
    }

    void AskForResult() => SlotsManager.Spin(Theme.Name, ConsoleStatus.Bet, ConsoleStatus.Lines, answer =>
    {
        result = answer;
        if (answer == null) Reels.StopAnywhere();
        else Reels.StopAt([.. answer.Symbols.Select(Enum.Parse<SlotsSymbol>)]);
    });

    void ShowResult()
    {
        Timer.ClearTimeout(watchdog);
        // He has logged out while they turned.
        if (Session.Player == null) return;
        if (result is not { } spin)
        {
            // The stake is his again.
            SlotsManager.Synchronize(Theme.Name, UserStatus);
            ConsoleStatus.UpdateAutoSpin(false);
            Notifications.Toast(Trans.Slots.spin_refused);
            Change(SlotsState.Ready);
            return;
        }
        Change(SlotsState.Celebrating);
        int bonusBefore = UserStatus.Bonus, levelBefore = LevelCalculator.CalculateSlotsLevel(Player.SlotsPoints);
        Player.IncreaseSlotsScore(spin.Score - Player.SlotsPoints);
        Player.AddCoins(spin.Prize);
        ConsoleStatus.UpdateLastPrize(spin.Prize);
        UserStatus.Update(spin);
        int level = LevelCalculator.CalculateSlotsLevel(spin.Score);
        bool isQuiet = spin.Prize == 0 && UserStatus.Bonus == bonusBefore;
        ShowPrizes(spin, () =>
        {
            if (level > levelBefore) Banner.ShowPrize(SlotsBanners.LevelUp(level), () => GoOn(isQuiet));
            else GoOn(isQuiet);
        });
        Server.RequestSyncSessionPlayer();
    }

    void ShowPrizes(SlotSpinResponse spin, Action finished)
    {
        if (SlotsBanners.VenueBonus(spin) is { } venueBonus)
        {
            PayVenueBonus(venueBonus, finished);
            return;
        }
        var prizes = spin.Prizes.ConvertAll(Serializer.Deserialize<SlotsSpinResultPrize>);
        PrizeAnimator.AnimateAll(prizes, oneByOne: !ConsoleStatus.AutoSpin);
        bool isJackpot = prizes.Exists(prize => prize.Symbol == SlotsSymbol.JACKPOT);
        if (SlotsBanners.Win(spin.Prize, spin.BetPerLine, isJackpot) is { } win)
        {
            Timer.SetTimeout(() => Banner.ShowPrize(win, finished), LineMillis);
            return;
        }
        if (spin.Prize > 0) FxManager.Play(FXMiniSlots.SoundOf(spin.Prize, ConsoleStatus.TotalBet), 1, unique: true);
        Coins.IsActive = SlotsBanners.IsSmallWin(spin.Prize, spin.BetPerLine);
        finished();
    }

    void PayVenueBonus(SlotsBanner banner, Action finished)
    {
        Server.RequestExchangeSlotsVenueBonus(new() { Venue = Theme.Name });
        Timer.SetTimeout(() => Banner.ShowPrize(banner, finished), VenueBonusMillis);
    }

    void GoOn() => GoOn(isQuiet: true);

    /// <param name="isQuiet">There is nothing to look at.</param>
    void GoOn(bool isQuiet)
    {
        if (UserStatus.IsBonusCompleted)
        {
            Change(SlotsState.Celebrating);
            Timer.SetTimeout(() => BonusCards.Show(() =>
            {
                Idle();
                GetReady(isQuiet);
            }), BonusCardsMillis);
            return;
        }
        GetReady(isQuiet);
    }

    void GetReady(bool isQuiet)
    {
        Change(SlotsState.Ready);
        if (ConsoleStatus.AutoSpin) nextSpin = Timer.SetTimeout(SpinAgain, isQuiet ? Pause : LongPause);
    }

    void SpinAgain()
    {
        if (!ConsoleStatus.AutoSpin) return;
        if (Stage.Find(SpinButton.StagePosition)?.Object != SpinButton)
        {
            // Something lies over the machine.
            nextSpin = Timer.SetTimeout(SpinAgain, Pause);
            return;
        }
        if (wasFree && UserStatus.FreeCoins < ConsoleStatus.TotalBet && CanPay)
        {
            // Only the player himself puts his own coins at stake.
            ConsoleStatus.UpdateAutoSpin(false);
            Notifications.Toast(Trans.Slots.free_coins_spent);
            return;
        }
        Spin();
    }

    /// <summary>Whoever can't pay the smallest bet here learns where he gets coins, or can play for less.</summary>
    string ExplainLack()
    {
        if (doFreeCoinsWait) return $"{Trans.Slots.not_enough_money} {Trans.Slots.free_coins_wait}";
        int smallest = SlotsBets.PerLine[0];
        if (Theme.ChoosesLines || ConsoleStatus.Bet > smallest) return Trans.Slots.not_enough_money;
        return $"{Trans.Slots.not_enough_money} " + Trans.Vars(
            Trans.Slots.smaller_bets(smallest), ("venue", Trans.Slots.venue_orchard));
    }

    void Change(SlotsState next)
    {
        state = next;
        SpinButton.SetEnabled(next == SlotsState.Ready);
        if (next == SlotsState.Spinning) Coins.IsActive = false;
    }

    void Leave(string reason)
    {
        Notifications.Prompt(reason);
        SceneController.Go(SlotsScenes.Home);
    }
}
