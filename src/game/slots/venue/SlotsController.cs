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
/// Runs the game in a venue: a spin, its prizes, the cards when the bonus bar is full, and the next spin. The server decides and
/// books everything. The game changes the shown coins by itself only to be quicker.
/// </summary>
public sealed class SlotsController : View
{
    const int RunUp = 1300, FastRunUp = 800, LongestSpin = 20000;
    const int Pause = 800, LongPause = 2000;

    /// <summary>The jackpot must be refreshed, because other players fill it too.</summary>
    const int RefreshMillis = 6000;

    /// <summary>The time in which the bar of a full level empties.</summary>
    const int VenueBonusMillis = 1500;

    /// <summary>The time to see the result of the spin before the cards of a full bonus bar cover it.</summary>
    const int BonusCardsMillis = 2200;

    /// <summary>The time to see the winning lines before the banner covers them.</summary>
    const int LineMillis = 900;

    SlotsState state;
    SlotSpinResponse? result;
    int nextSpin, watchdog;

    /// <summary>Whether free coins paid for the whole last spin.</summary>
    bool wasFree;

    /// <summary>Whether free coins are available in the slots lobby.</summary>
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

    /// <summary>A few coins that are shown for a smaller win.</summary>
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
        // A guest who registers here logs in again, and the server then no longer knows their venue.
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

    /// <summary>Stops showing the prizes of the last spin.</summary>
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
            // During a spin, the values on the screen are newer than this answer.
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
        // The player has logged out while the reels were turning.
        if (Session.Player == null) return;
        if (result is not { } spin)
        {
            // The stake wasn't booked, so reload the player's coins.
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

    /// <param name="isQuiet">Whether the spin had no result worth a longer pause.</param>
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
            // Something covers the machine.
            nextSpin = Timer.SetTimeout(SpinAgain, Pause);
            return;
        }
        if (wasFree && UserStatus.FreeCoins < ConsoleStatus.TotalBet && CanPay)
        {
            // The player decides whether to go on with their own coins.
            ConsoleStatus.UpdateAutoSpin(false);
            Notifications.Toast(Trans.Slots.free_coins_spent);
            return;
        }
        Spin();
    }

    /// <summary>Explains why the player can't bet, and where to get free coins or play for less.</summary>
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
