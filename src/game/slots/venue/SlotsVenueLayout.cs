using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Builds the scene of a slot venue. All venues share it and differ only in their theme.</summary>
static class SlotsVenueLayout
{
    public const int BannerDepth = 50;

    const float ReelsY = 12, ConsoleY = -312, SideX = 440, ToastTop = 262;

    public static DisplayObject Build(SlotsTheme theme)
    {
        var venue = new SlotsVenueView(theme);
        DisplayObject reels = SlotsSymbolFrameView.Create(theme), lines = SlotsLinesContainerView.Create();
        var animator = new SlotsPrizeAnimator(reels.Get<SlotsSymbolFrameView>()!, lines.Get<SlotsLinesContainerView>()!);
        var machine = new DisplayObject("Machine") { Y = ReelsY, Components = { animator } }.With(
            theme.CreateCabinet(SlotsSymbolFrameView.Width, SlotsSymbolFrameView.Height, SlotsSymbolFrameView.Columns),
            reels, lines);
        for (int line = 1; line <= SlotsBets.MAX_LINES; line++) machine.Add(SlotsLineMarkView.Create(line, venue));

        var topBar = SlotsTopBarView.Create();
        var purse = topBar.GetInTree<PlayerCoinsView>().Single().Object;
        var spinButton = SlotsConsoleLayout.SpinButton(venue);
        var banner = SlotsPrizeBannerLayout.Build(theme);
        var cards = BonusCardContainerLayout.Build(() => Trans.Slots.BONUS_DESCRIPTION, 6, 6);
        cards.Depth = BannerDepth;
        var bonusCards = new SlotsBonusCards(
            theme, cards.Get<BonusCardContainerView>()!, banner.Get<SlotsPrizeBannerView>()!);
        var coins = new DisplayObject("Coins")
        {
            IsActive = false,
            Y = ConsoleY,
            X = 78,
            Components =
            {
                new Particles
                {
                    Count = 60,
                    Speed = 700,
                    PieceSize = 12,
                    Colors = [Palette.BrassLight, Palette.Brass, theme.Light],
                },
            },
        };
        venue.Lines = lines.Get<SlotsLinesContainerView>()!;
        venue.Controller = new SlotsController
        {
            Theme = theme,
            Reels = reels.Get<SlotsSymbolFrameView>()!,
            PrizeAnimator = animator,
            Banner = banner.Get<SlotsPrizeBannerView>()!,
            BonusCards = bonusCards,
            SpinButton = spinButton,
            Coins = coins,
        };
        return new DisplayObject(SlotsScenes.VenueOf(theme.Name))
        {
            Components = { new ContextView(Bind), new ToastPlace(ToastTop) },
            Children =
            {
                theme.CreateRoom(),
                new DisplayObject("Venue").With(venue).With(venue.Controller).With(bonusCards).With(
                    machine,
                    SlotsBonusBarView.Create(theme).At(4 - SideX, ReelsY + 14),
                    Layout.Row(12, [.. Enumerable.Range(0, 3).Select(level => SlotsVenueBonusBarView.Create(theme, level, purse))])
                        .At(0, 282),
                    SlotsConsoleLayout.Build(theme, venue, spinButton).At(0, ConsoleY),
                    new DisplayObject("Top") { Y = 346, Components = { new Stack { IsHorizontal = true, Gap = 14 } } }.With(
                        topBar, SlotsJackpotView.Create(theme), SlotsFreePurseView.Create()),
                    TournamentSignView.Create(theme).At(SideX, 190),
                    Layout.Column(12,
                        Buttons.Icon(Icons.Info, venue.OpenPrizeTable),
                        Buttons.Icon(Icons.Settings, venue.OpenSettings),
                        Buttons.Icon(Icons.Exit, venue.GoToSlotsHome)).At(SideX, -110),
                    coins, cards, banner),
            },
        };
    }

    static void Bind(Context scene)
    {
        SlotsManager.BindTo(scene);
        scene.Injector.Bind<SlotsConsoleStatus>();
        scene.Injector.Bind<SlotsUserStatus>();
    }
}
