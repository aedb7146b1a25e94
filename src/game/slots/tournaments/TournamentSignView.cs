/*
 * Shows a venue's tournament on a sign beside the machine and brings up the result when it is
 * decided. Create builds the sign, and Init starts the requests and the redrawing. Render draws
 * from the tournament that SlotsTournaments holds, both on a timer and when a report arrives, so
 * the countdown goes on between reports.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>
/// The small sign in a venue with the remaining time of the tournament and the player's position. A click opens the tournament
/// panel.
/// </summary>
public sealed class TournamentSignView(string venue, LocalizedText news, Label time) : View
{
    /// <summary>
    /// The slower timer sends a request only if no tournament is known or the known one is
    /// finished.
    /// </summary>
    const int RefreshMillis = 15000, RenderMillis = 250;

    /// <summary>
    /// The position at the last redraw, or 0 if the player had none.
    /// </summary>
    int lastPosition;

    [Inject] public SlotsTournaments Tournaments { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Create(SlotsTheme theme)
    {
        const float width = 124, height = 132;
        // The click handler captures this variable and not its present value, so it finds the view
        // that is assigned below.
        TournamentSignView view = null!;
        var news = Texts.Line(() => "", Typography.Caption, Palette.Ivory, width - 12).At(0, -22);
        var time = new Label { Style = Typography.Number, Color = theme.Light };
        var ground = new Frame(width, height, Measures.Round)
        {
            Color = theme.Cabinet.Top,
            BottomColor = theme.Cabinet.Bottom,
            BorderColor = theme.Light,
            BorderWidth = 2,
            ShadowColor = Palette.Shadow,
            ShadowSize = 12,
        };
        var sign = Buttons.Surface(ground, () => view.Open(),
            new DisplayObject("Cup") { Y = 25, Components = { SlotsPictures.Create(SlotsPictures.Cup(1), 62) } },
            news, new DisplayObject("Time") { Y = -47, Components = { time } });
        view = new TournamentSignView(theme.Name, news.Get<LocalizedText>()!, time);
        return sign.Named("Tournament").With(view);
    }

    /// <summary>
    /// Asks outright at first, so that even a tournament that is already known gets a fresh report.
    /// The last call shows a known one without waiting for the answer.
    /// </summary>
    [PostConstruct]
    public void Init()
    {
        Listen(Tournaments.Changed, Render);
        Tournaments.Ask(venue);
        Timer.SetInterval(() => Tournaments.Refresh(venue), RefreshMillis);
        Timer.SetInterval(Render, RenderMillis);
        Render();
    }

    /// <summary>Animates the sign when the player's position has changed.</summary>
    void ShowMove(int position)
    {
        // Only a move between two real places is animated, not joining or dropping out. Going from
        // 5 to 3 starts the sign enlarged, and from 3 to 5 shrunk.
        if (lastPosition > 0 && position > 0)
        {
            Object.Scale = position < lastPosition ? 1.25f : 0.85f;
            Object.ScaleTo(1, Motion.Long, Ease.OutBack);
        }
        lastPosition = position;
    }

    void Open()
    {
        if (Tournaments.Find(venue) is { } tournament) TournamentPanelView.Open(PanelLoader, venue, tournament);
    }

    void Render()
    {
        // The sign stays hidden until a tournament of this venue has been reported.
        Object.IsActive = Tournaments.Find(venue) != null;
        if (Tournaments.Find(venue) is not { } tournament) return;
        int position = tournament.PositionOf(Session.Player?.UserId ?? "");
        var phase = tournament.Phase;
        time.Text = SlotsTournament.Write(
            phase == TournamentPhase.Waiting ? tournament.SecondsToStart : tournament.SecondsToEnd);
        // The text keeps the phase and position of this redraw. Ending and Finished share the last
        // case, so the sign says finished as soon as the time is up.
        news.Text = () => phase switch
        {
            TournamentPhase.Waiting => Trans.Slots.tournament_next,
            TournamentPhase.Running when position == 0 => Trans.Slots.tournament_join,
            TournamentPhase.Running => $"{Trans.Slots.pos} {position}",
            _ => Trans.Slots.tournament_finished,
        };
        if (position != lastPosition) ShowMove(position);
        // The position is tested first, because TryCelebrate marks the result as shown.
        // SlotsTournaments sends Changed before it looks for winners elsewhere, so a result taken
        // here isn't announced again by a notification.
        if (position == 0 || !Tournaments.TryCelebrate(tournament)) return;
        Server.RequestSyncSessionPlayer();
        // An open tournament panel shows the result itself.
        if (!PanelLoader.HasPanel(TournamentPanelView.RESOURCES_NAME)) Open();
    }
}
