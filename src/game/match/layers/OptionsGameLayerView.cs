/*
 * Runs the options menu of a match. Init picks the buttons that suit the match, and Arrange sets
 * the resting place from which Show and Hide slide. Draw offers pass through a turn check, a limit
 * and a pause before DrawManager gets them, and its signals then switch the draw buttons. Leaving
 * goes through a question to MatchFinisher.
 */
using SkiaSharp;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The match's options: read the rules, offer a draw, or leave.</summary>
/// <param name="card">Built for the options that every match has. It grows if there are more.</param>
public sealed class OptionsGameLayerView(
    Frame card, float rowHeight, DisplayObject drawButton, DisplayObject withdrawButton, DisplayObject developerButtons) : View
{
    const float MoveTime = 0.125f, Rise = 42;

    /// <summary>Milliseconds between two offers of a draw.</summary>
    const int DrawPause = 20_000;

    /// <summary>
    /// Counts confirmed offers only; a question that the player declines costs nothing.
    /// </summary>
    int drawProposalsCount;
    bool isEnableRequestDraw = true;
    /// <summary>
    /// The resting height set by Arrange; the slides start or end 42 below it.
    /// </summary>
    float shownY;

    [Inject] public MatchFinisher MatchFinisher { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;
    [Inject] public INotificationPanelLauncher NotificationLauncher { get; set; } = null!;
    [Inject] public DrawManager DrawManager { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IZoneConfiguration Zone { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public PlayerPresence PlayerPresence { get; set; } = null!;
    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        // Must come before the next line, which hides the draw button again in an offline match.
        SetRequestDraw(true);
        drawButton.IsActive = MatchManager.Match?.IsOnline() == true;
        // With these buttons developers win or lose the match. Online, only the server decides that.
        developerButtons.IsActive = !drawButton.IsActive && Settings.IsDeveloper(Session.Player?.Username);
        // The two conditions exclude each other, so the card grows by one row at most.
        if (drawButton.IsActive || developerButtons.IsActive)
        {
            // The card grows upwards.
            card.Pivot = new SKPoint(0.5f, 1 - card.Height / 2 / (card.Height + rowHeight));
            // Has to follow the pivot, which needs the old height. With height 300 and a row of
            // 100 the pivot is 1 - 150 / 400 = 0.625: 250 lie above it and still 150 below, so the
            // bottom edge stays put.
            card.Height += rowHeight;
        }
        Object.IsActive = false;
        PanelLoader.SetCallback(() =>
        {
            // If the game is asking whether the player is still there, going back counts as a yes.
            if (PlayerPresence.IsInDoubt) PlayerPresence.Confirm();
            else if (Object.IsActive) Hide();
            else LeaveMatch();
        });
        Listen(DrawManager.Proposed, () => SetRequestDraw(false));
        Listen(DrawManager.Accepted, () => SetRequestDraw(false));
        Listen(DrawManager.Rejected, () => SetRequestDraw(true));
    }

    /// <summary>Puts the menu above its button, or beside it where another button stands above.</summary>
    public void Arrange(bool isBeside)
    {
        const float button = Measures.IconButton, gap = 10;
        // With a card 400 wide and a button of 80, beside gives 250, which leaves the gap of 10
        // between their edges. Above gives 160, which aligns their left edges before the shift by
        // AsideOfTag.
        Object.X = isBeside ? (card.Width + button) / 2 + gap : (card.Width - button) / 2 + Measures.AsideOfTag;
        shownY = (OptionsLayout.Height + (isBeside ? -button : button)) / 2 + (isBeside ? 0 : gap);
        if (Object.IsActive) Object.Y = shownY;
    }

    public void Toogle()
    {
        if (Object.IsActive) Hide();
        else Show();
    }

    public void Hide()
    {
        // The object stays active until the slide ends. Callers needn't check whether the menu is
        // open, as a closed one is left alone.
        if (Object.IsActive) Object.MoveTo(Object.X, shownY - Rise, MoveTime).Finished = () => Object.IsActive = false;
    }

    public void ShowRules()
    {
        Hide();
        PanelLoader.Go(new PopUpPanelLoaderModel($"Rules Panel/{Zone.AppZone}"));
    }

    public void ProposeDraw()
    {
        Hide();
        // The limit and the pause share one message, and being out of turn is reported before
        // either.
        if (!TurnManager.IsHumanTurn)
        {
            NotificationLauncher.Toast(Trans.Game.turn_out_propose_draw);
        }
        else if (drawProposalsCount >= MatchRules.MAX_DRAW_PROPOSALS || !isEnableRequestDraw)
        {
            NotificationLauncher.Toast(Trans.Game.max_draw_proposals_reached);
        }
        else
        {
            NotificationLauncher.Confirm(Trans.Game.propose_draw, AcceptDrawProposal, about: Question.MATCH);
        }
    }

    public void WithdrawDraw()
    {
        Hide();
        // The buttons aren't switched here but when DrawManager sends Rejected.
        DrawManager.RejectDraw();
    }

    public void LeaveMatch()
    {
        string question = MatchManager.Match?.IsOffline() == true
            ? Trans.Notifications.AbandonOfflineMatch
            : Trans.Notifications.AbandonMatch;
        // The match is quit only if the player confirms. The back action also gets here with the
        // menu closed.
        NotificationLauncher.ConfirmLoss(question, MatchFinisher.QuitMatch, Question.MATCH);
        Hide();
    }

    public void ForceWinMatch() => End(hasWon: true);

    public void ForceLoseMatch() => End(hasWon: false);

    /// <summary>Ends the match as if it had been played to the end.</summary>
    void End(bool hasWon)
    {
        Hide();
        var players = MatchManager.Match!.Players;
        // Takes the first player with a Person, or else the first seat, so the match needs at
        // least one player. The winners are passed first: a forced loss of A against B gives [B],
        // [A].
        var me = players.Find(player => player.Person != null) ?? players[0];
        List<GamePlayer> others = [.. players.Where(player => player != me)];
        MatchFinisher.Finalize(hasWon ? new([me], others) : new(others, [me]));
    }

    void Show()
    {
        Object.IsActive = true;
        Object.Y = shownY - Rise;
        Object.MoveTo(Object.X, shownY, MoveTime);
    }

    void AcceptDrawProposal()
    {
        // Checked again because the turn may have ended while the question was open.
        if (!TurnManager.IsHumanTurn)
        {
            NotificationLauncher.Toast(Trans.Game.turn_out_propose_draw);
            return;
        }
        drawProposalsCount++;
        DrawManager.ProposeDraw(MatchManager.Match!);
        isEnableRequestDraw = false;
        // After an offer at 0 s, another at 10 s is refused; from 20 s on the pause no longer
        // blocks it, but the limit still may.
        Timer.SetTimeout(() => isEnableRequestDraw = true, DrawPause);
    }

    void SetRequestDraw(bool isActive)
    {
        drawButton.IsActive = isActive;
        withdrawButton.IsActive = !isActive;
    }
}
