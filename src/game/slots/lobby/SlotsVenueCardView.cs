/*
 * Builds the lobby card of one slot venue and keeps its jackpot and tournament strip up to date.
 * Create assembles the display tree and hands the parts that change to the view, whose Init then
 * paints the room picture and starts two timers. One timer asks SlotsTournaments for fresh data,
 * the other redraws the strip from whatever Find returns, so data and display meet only in that
 * shared object. The jackpot comes in separately through Show. A click runs Enter, which leads to
 * the venue's scene.
 */
using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The card that leads to a slot venue, with its jackpot and its tournament.</summary>
public sealed class SlotsVenueCardView(SlotsTheme theme) : View
{
    public const float Width = 232, Height = 396;

    /// <summary>
    /// The picture leaves 10 at each side of the card (232 - 20 = 212), and its height follows from
    /// the miniature's proportions, so the miniature isn't distorted when it fills the box.
    /// </summary>
    const float PictureWidth = Width - 20, PictureHeight = PictureWidth / SlotsTheme.MiniatureShape;
    /// <summary>
    /// Redrawing four times a second keeps the countdown at most about a quarter of a second
    /// behind, without a request for each redraw.
    /// </summary>
    const int RefreshMillis = 5000, RenderMillis = 250;

    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public SlotsTournaments Tournaments { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public SlotsTheme Theme => theme;

    public required Sprite Room { get; init; }
    public required LabelNumberAnimated Jackpot { get; init; }
    public required DisplayObject Tournament { get; init; }
    public required ProgressBar Progress { get; init; }
    public required LocalizedText TournamentNews { get; init; }
    public required Label TournamentTime { get; init; }

    public static DisplayObject Create(SlotsTheme theme)
    {
        // The click handler below captures this variable, not its value, so it may be null until
        // the view is created further down.
        SlotsVenueCardView view = null!;
        var ground = new Frame(Width, Height, Measures.RoundLarge)
        {
            Color = theme.Cabinet.Top,
            BottomColor = theme.Cabinet.Bottom,
            BorderColor = theme.Light,
            BorderWidth = 2.5f,
            ShadowColor = new(0xB0000000),
            ShadowSize = 26,
            ShadowDrop = 10,
        };
        var jackpot = new LabelNumberAnimated { AllowReverse = true, AnimationMillis = 1200 };
        var number = new Label { Style = Typography.Title, Color = theme.Light, MaxWidth = Width - 40, ShrinkToFit = true };
        var news = Texts.Line(() => "", Typography.Small, Palette.Ivory, 158, TextAlign.Left).At(-52, 11);
        var progress = ProgressBar.Create(92, 10, theme.Light).At(-6, -12);
        var time = new Label { Style = Typography.Small with { EvenDigits = true }, Color = theme.Light, Pivot = Pivots.Left };
        // Stays hidden until RenderTournament finds a tournament that is waiting or running.
        var tournament = new DisplayObject("Tournament") { IsActive = false, Y = -159 }.With(
            new DisplayObject("Cup") { X = -82, Components = { SlotsPictures.Create(SlotsPictures.Cup(1), 42) } }, news, progress,
            new DisplayObject("Time") { X = 50, Y = -12, Components = { time } });
        // The offset puts the top edge of the picture 10 below the top edge of the card, equal to
        // the margin at its sides.
        var card = Buttons.Surface(ground, () => view.Enter(),
            CreatePicture(theme, out var room).At(0, (Height - PictureHeight) / 2 - 10),
            Texts.Line(() => theme.Title, Typography.Heading, Palette.Ivory, Width - 28).At(0, -30),
            Surfaces.Bed(Width - 20, 70, Measures.Round).At(0, -88),
            Texts.Line(() => Trans.Slots.jackpot, Typography.Small, Palette.Mist, Width - 40).At(0, -69),
            new DisplayObject("Jackpot") { Y = -98, Components = { number, jackpot } },
            tournament);
        view = new SlotsVenueCardView(theme)
        {
            Room = room,
            Jackpot = jackpot,
            Tournament = tournament,
            Progress = progress.Get<ProgressBar>()!,
            TournamentNews = news.Get<LocalizedText>()!,
            TournamentTime = time,
        };
        return card.Named(theme.Name).Sounding(FXSlots.SELECT_VENUE).With(view);
    }

    /// <summary>
    /// Draws the strip once at the end, so that a tournament that is already known shows without
    /// waiting for the timer.
    /// </summary>
    [PostConstruct]
    public void Init()
    {
        Room.Picture = PaintRoom();
        Timer.SetInterval(() => Tournaments.Refresh(theme.Name), RefreshMillis);
        Timer.SetInterval(RenderTournament, RenderMillis);
        RenderTournament();
    }

    /// <summary>
    /// Sets the starting scale but not the starting opacity, so the fade is visible only if the
    /// caller has made the card transparent before.
    /// </summary>
    public void Appear()
    {
        Tournaments.Refresh(theme.Name);
        Object.Scale = 0.85f;
        Object.FadeTo(1, Motion.Short);
        Object.ScaleTo(1, Motion.Long, Ease.OutBack);
    }

    public void Show(SlotsVenueStatusResponse status) => Jackpot.UpdateValue(status.Jackpot);

    public void Enter()
    {
        Object.ScaleTo(1.06f, Motion.Short, Ease.OutCubic);
        theme.Prepare(Stage);
        SceneController.Go(SlotsScenes.VenueOf(theme.Name));
    }

    /// <summary>
    /// A missing tournament hides the strip and ends the method, so the visibility must be set
    /// before the null check. While waiting, the bar is full and the time counts to the start;
    /// while running, the bar shows the share left and the time counts to the end.
    /// </summary>
    void RenderTournament()
    {
        var tournament = Tournaments.Find(theme.Name);
        Tournament.IsActive = tournament is { Phase: TournamentPhase.Waiting or TournamentPhase.Running };
        if (tournament == null) return;
        bool isRunning = tournament.Phase == TournamentPhase.Running;
        Progress.Value = isRunning ? tournament.ShareLeft : 1;
        TournamentNews.Text = () => isRunning ? Trans.Slots.tournament : Trans.Slots.tournament_next;
        TournamentTime.Text = SlotsTournament.Write(isRunning ? tournament.SecondsToEnd : tournament.SecondsToStart);
    }

    Picture PaintRoom()
    {
        var box = new SKRect(0, 0, PictureWidth, PictureHeight);
        // Looked up once, when the picture is made; each later paint reuses the result. Null
        // selects the theme's miniature instead.
        var own = SlotsRoom.FindOwn(Stage, theme.Atlas);
        return new(box.Width, box.Height, canvas =>
        {
            canvas.ClipRoundRect(new SKRoundRect(box, Measures.Round), antialias: true);
            if (own == null)
            {
                canvas.DrawImage(theme.Miniature, box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                return;
            }
            // The venue's own painter expects x = 0 in the middle of the room and y = 0 at its
            // top, so with a width of 212 the origin moves right by 106.
            canvas.Translate(box.MidX, 0);
            own(canvas, box.Size);
        })
        {
            IsDear = true,
        };
    }

    /// <summary>Creates a picture of the venue's room with its most valuable symbols.</summary>
    static DisplayObject CreatePicture(SlotsTheme theme, out Sprite room)
    {
        // The sprite has a size but no picture yet; Init paints it once the view can use its
        // Stage.
        room = new Sprite { Width = PictureWidth, Height = PictureHeight };
        return new DisplayObject("Room") { Components = { room } }.With(
            Symbol(SlotsSymbol.SYMBOL_8, 84, -60, -34), Symbol(SlotsSymbol.SYMBOL_7, 84, 60, -34),
            Symbol(SlotsSymbol.WILD, 124, 0, 14));

        DisplayObject Symbol(SlotsSymbol symbol, float size, float x, float y) =>
            new(symbol.ToString()) { X = x, Y = y, Components = { theme.Symbol(symbol, size) } };
    }
}
