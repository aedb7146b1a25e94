/*
 * Drives the challenge panel through its states by switching groups of widgets on and off. It is
 * entered either by StartChallenge, followed by SelectVenue, or by ChallengeReceived, followed by
 * ConfirmCurrentChallenge. Both paths display the challenge with Show and end in Wait. After that,
 * the signals of ChallengeManager decide: a confirmation shows the final sentence, and a rejection
 * closes the panel.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>
/// The panel of a challenge, from the choice of the venue to the answer. Closing it before the match is agreed rejects the
/// challenge.
/// </summary>
public sealed class ChallengeWidgetView : View
{
    public const string RESOURCES_NAME = "Challenge/Challenge Panel";

    /// <summary>
    /// Set by StartChallenge, which must run before SelectVenue. It stays null when the panel opens
    /// for a received challenge.
    /// </summary>
    Player? playerToChallenge;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public ChallengeManager Challenges { get; set; } = null!;
    [Inject] public VenueValidator VenueValidator { get; set; } = null!;
    [Inject] public CoinHelp CoinHelp { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FXManager { get; set; } = null!;

    public required PlayerInfoView Opponent { get; init; }
    public required DisplayObject SelectVenueWidget { get; init; }

    /// <summary>In the order of the venues.</summary>
    public required IReadOnlyList<DisplayObject> VenueButtons { get; init; }

    public required DisplayObject ChallengeWidget { get; init; }
    public required Sprite VenuePicture { get; init; }
    public required LocalizedText VenueName { get; init; }
    public required LocalizedText ModeName { get; init; }
    public required Label Bet { get; init; }
    public required LocalizedText Sentence { get; init; }
    public required DisplayObject AnswerButtons { get; init; }
    public required DisplayObject AcceptButton { get; init; }
    public required DisplayObject WaitingWidget { get; init; }

    /// <summary>The received or sent challenge. Null until the player has chosen a venue.</summary>
    public Challenge? CurrentChallenge { get; private set; }

    [PostConstruct]
    public void Init()
    {
        Listen(Challenges.Confirmed, OnConfirmed);
        Listen(Challenges.Rejected, rejected =>
        {
            // The end of another challenge leaves the panel open. Until a venue is chosen,
            // CurrentChallenge is null and matches none.
            if (rejected.Challenge == CurrentChallenge) PanelLoader.Close(Object);
        });
    }

    public void StartChallenge(Player player)
    {
        playerToChallenge = player;
        Opponent.BindPlayer(player);
        (SelectVenueWidget.IsActive, ChallengeWidget.IsActive) = (true, false);
        for (int i = 0; i < VenueButtons.Count; i++)
        {
            var venue = AppConfig.VenueConfiguration.Get(i)!;
            // Both players must pass the check for a venue to be enabled. The player's coins are
            // checked again on selection, where help can be offered.
            VenueButtons[i].SetEnabled(IsLetIn(venue) && VenueValidator.ValidateOther(player, venue));
        }
    }

    public void SelectVenue(Venue venue)
    {
        if (!CanPay(venue)) return;
        // ChallengePlayer sends the request and rejects other open challenges, so the coins have
        // to be checked first.
        Show(Challenges.ChallengePlayer(playerToChallenge!, venue));
        Wait();
    }

    public void ChallengeReceived(Challenge challenge)
    {
        FXManager.Play(FXConst.CHALLENGE_INVITATION, 1, unique: true);
        challenge.IsKnown = true;
        Show(challenge);
        Sentence.Text = () => Trans.Vars(
            Trans.Challenge.player_challenge_received, ("name", challenge.Opponent.ShownName()));
        (AnswerButtons.IsActive, WaitingWidget.IsActive) = (true, false);
        // A player who isn't let into the venue can still refuse, since the refuse button stays
        // enabled.
        AcceptButton.SetEnabled(IsLetIn(challenge.Venue));
        // The player may be about to close something else.
        PanelLoader.DisableBackButton(this);
        Object.After(ProtectDoubleClickView.Pause, () => PanelLoader.EnableBackButton(this));
    }

    public void ConfirmCurrentChallenge()
    {
        if (!CanPay(CurrentChallenge!.Venue)) return;
        // This just sends the answer. The challenge stays pending, and the panel waits until the
        // server confirms or rejects it.
        Challenges.Confirm(CurrentChallenge!);
        Wait();
    }

    /// <summary>
    /// Serves both to refuse and to cancel. It sends no request itself: ChallengePanels rejects
    /// CurrentChallenge when the panel has closed.
    /// </summary>
    public void Close() => PanelLoader.Back();

    /// <summary>
    /// Without a signed-in player, the result is false.
    /// </summary>
    bool IsLetIn(Venue venue) => Session.Player is { } me && VenueValidator.ValidateOther(me, venue);

    /// <summary>
    /// Has a side effect: if the coins don't suffice, it offers help for the amount of the bet. The
    /// session must have a player.
    /// </summary>
    bool CanPay(Venue venue)
    {
        bool canPay = VenueValidator.ValidateCoins(Session.Player!, venue);
        if (!canPay) CoinHelp.Offer(venue.Bet);
        return canPay;
    }

    /// <summary>
    /// Leaves the sentence and the button groups as they are, so every caller sets them afterwards.
    /// </summary>
    void Show(Challenge challenge)
    {
        CurrentChallenge = challenge;
        Opponent.BindPlayer(challenge.Opponent);
        (SelectVenueWidget.IsActive, ChallengeWidget.IsActive) = (false, true);
        VenuePicture.Name = VenueAtlas.RoomOf(challenge.Venue.Name);
        VenueName.Text = () => Trans.Get($"Venues/{challenge.Venue.Name}");
        ModeName.Text = () => ModeTexts.Title(challenge.Match);
        Bet.Text = MyUtils.NumberToPoints(challenge.Venue.Bet);
        ChallengeWidget.Alpha = 0;
        ChallengeWidget.FadeTo(1, Motion.Long);
    }

    void Wait()
    {
        Sentence.Text = () => Trans.Challenge.waiting_player_confirmation;
        (AnswerButtons.IsActive, WaitingWidget.IsActive) = (false, true);
    }

    /// <summary>
    /// Takes any confirmed challenge, not just the current one. ChallengePlayer keeps a challenge
    /// from the same opponent open, so the server may confirm that one instead; Show then replaces
    /// the venue, modes and bet.
    /// </summary>
    void OnConfirmed(Challenge challenge)
    {
        Show(challenge);
        Sentence.Text = () => challenge.IsMine
            ? Trans.Vars(Trans.Challenge.challenge_has_been_confirmed, ("name", challenge.Opponent.ShownName()))
            : Trans.Challenge.challenge_begins;
        (AnswerButtons.IsActive, WaitingWidget.IsActive) = (false, false);
        // Unlike in ChallengeReceived, nothing enables the back button again, because the match is
        // agreed and the server starts it.
        PanelLoader.DisableBackButton(this);
    }
}
