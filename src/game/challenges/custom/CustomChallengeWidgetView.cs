using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>
/// The panel of a custom challenge to one or several players. The player chooses the venue, then the modes and the players, and
/// waits for the answers. Closing the panel before the match is agreed rejects the challenge.
/// </summary>
public sealed class CustomChallengeWidgetView : View
{
    public const string RESOURCES_NAME = "Challenge/Custom Challenge Panel";

    /// <summary>How long a refusal is shown.</summary>
    const int MillisOfRefusal = 3500;

    readonly Player?[] invitees = new Player?[ChallengeSelectPlayerView.Places - 1];
    Player startPlayer = null!;
    IConfigDefinition offered = null!;
    Venue? challengeVenue;

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public MatchConfigurationFactory Configurations { get; set; } = null!;
    [Inject] public ChallengeManager Challenges { get; set; } = null!;
    [Inject] public ChallengePanels Panels { get; set; } = null!;
    [Inject] public VenueValidator VenueValidator { get; set; } = null!;
    [Inject] public CoinHelp CoinHelp { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    /// <summary>Shown beside the venues until one is chosen.</summary>
    public required DisplayObject VenueQuestion { get; init; }
    public required PlayerInfoView StartPlayerInfo { get; init; }

    /// <summary>In the order of the venues.</summary>
    public required IReadOnlyList<DisplayObject> VenueButtons { get; init; }
    public required ChallengeVenuesView Venues { get; init; }

    /// <summary>Shown when a venue is chosen.</summary>
    public required DisplayObject Configuration { get; init; }
    public required FormView Form { get; init; }
    public required HoverTip Hint { get; init; }
    public required ChallengeSelectPlayerView PlayerContainer { get; init; }
    public required FormOptionView FindLimboPlayersCheckbox { get; init; }
    public required DisplayObject ConfirmChallengeButton { get; init; }

    /// <summary>Shown when the invitation has been sent.</summary>
    public required DisplayObject Waiting { get; init; }
    public required CustomChallengeGamesModeView GamesModePreview { get; init; }
    public required LocalizedText Sentence { get; init; }
    public required DisplayObject RejectChallengeButton { get; init; }

    /// <summary>The sent challenge. Null until the player has sent it.</summary>
    public Challenge? CurrentChallenge { get; private set; }

    [PostConstruct]
    public void Init()
    {
        Listen(Challenges.Confirmed, OnConfirmed);
        Listen(Challenges.Refused, refused => OnRefused(refused.Challenge, refused.UserId));
        Listen(Challenges.Rejected, rejected =>
        {
            if (rejected.Challenge == CurrentChallenge) PanelLoader.Close(Object);
        });
    }

    /// <param name="modes">The modes to choose from.</param>
    public void StartChallenge(Player player, IConfigDefinition modes)
    {
        (offered, startPlayer, invitees[0]) = (modes, player, player);
        StartPlayerInfo.BindPlayer(player);
        for (int i = 0; i < VenueButtons.Count; i++)
        {
            var venue = AppConfig.VenueConfiguration.Get(i)!;
            VenueButtons[i].SetEnabled(
                VenueValidator.ValidateOther(Session.Player!, venue) && VenueValidator.ValidateOther(player, venue));
        }
        // Fields with a single option need no question.
        var questions = new ConfigDefinition();
        foreach (var field in modes.GetFields().Where(field => field.CountOptions() > 1)) questions.AddField(field);
        Form.Init(questions, enableMultiSelect: false);
        if (Panels.LastConfiguration is { } last) Form.Refresh(last);
        Form.Changed = OnFormChange;
        foreach (var view in Form.Object.GetInTree<FormOptionView>().ToArray())
        {
            var option = view.Option!;
            if (ModeTexts.Goal(option) != "") view.Object.Add(new HoverCustomChallengeView(() => ModeTexts.Goal(option), Hint));
        }
        Configuration.IsActive = Waiting.IsActive = RejectChallengeButton.IsActive = false;
        RefreshSelectPlayer();
    }

    /// <summary>Chooses a venue. A second click on it shows all venues again.</summary>
    public void SelectVenue(Venue venue)
    {
        if (CurrentChallenge != null) return;
        if (!VenueValidator.ValidateCoins(Session.Player!, venue))
        {
            CoinHelp.Offer(venue.Bet);
            return;
        }
        challengeVenue = venue == challengeVenue ? null : venue;
        Venues.Select(challengeVenue == null ? null : VenueButtons.First(button => button.Name == venue.Name));
        (VenueQuestion.IsActive, Configuration.IsActive) = (challengeVenue == null, challengeVenue != null);
        var shown = challengeVenue == null ? VenueQuestion : Configuration;
        shown.Alpha = 0;
        shown.FadeTo(1, Motion.Long).Delay = Motion.Short;
    }

    /// <param name="place">The index of the invited player's seat, from 0.</param>
    public void InvitePlayer(int place)
    {
        var players = PanelLoader.Go<UsersOnlineView>(new AlphaPanelLoaderModel(UsersOnlineView.RESOURCES_NAME));
        players.Choose([Session.Player!.UserId, .. invitees.OfType<Player>().Select(player => player.UserId)], player =>
        {
            PanelLoader.Close(players.Object);
            invitees[place] = player;
            RefreshSelectPlayer();
        });
    }

    /// <param name="first">The index of the first of two neighbouring seats to swap.</param>
    public void SwitchPlayers(int first)
    {
        (invitees[first], invitees[first + 1]) = (invitees[first + 1], invitees[first]);
        RefreshSelectPlayer();
    }

    public void ConfirmChallenge()
    {
        var match = CreateConfiguration();
        int count = match.PlayersMode!.GetNumberPlayers() - 1;
        // The panel shows partners side by side, but during the match the couples take turns.
        var others = match.PlayersMode.IsCouples() ? [invitees[1], invitees[0], invitees[2]] : invitees[..count];
        CurrentChallenge = Challenges.ChallengeCustom(
            others, challengeVenue!, match, allowReplacePlayers: count > 1 && FindLimboPlayersCheckbox.IsOn);

        GamesModePreview.BindMatch(match);
        Sentence.Text = () =>
            count > 1 ? Trans.Challenge.waiting_player_confirmations : Trans.Challenge.waiting_player_confirmation;
        PlayerContainer.RenderWaitingPlayers();
        (Form.Object.IsActive, FindLimboPlayersCheckbox.Object.IsActive, ConfirmChallengeButton.IsActive) = (false, false, false);
        Waiting.IsActive = RejectChallengeButton.IsActive = true;
        Waiting.Alpha = 0;
        Waiting.FadeTo(1, Motion.Long);
    }

    public void Close() => PanelLoader.Back();

    /// <summary>Returns the chosen modes. Fields with a single option aren't in the form and are added here.</summary>
    MatchConfiguration CreateConfiguration()
    {
        var chosen = Form.GetConfig();
        var config = new ConfigDefinition();
        foreach (var field in offered.GetFields()) config.AddField(chosen.GetField(field.Name) ?? field);
        return Configurations.Create(config)!;
    }

    void OnFormChange()
    {
        Panels.LastConfiguration = Form.GetConfig();
        RefreshSelectPlayer();
    }

    void RefreshSelectPlayer()
    {
        var mode = CreateConfiguration().PlayersMode!;
        int count = mode.GetNumberPlayers() - 1;
        // The player for whom the panel was opened stays invited when the mode has fewer seats.
        if (!invitees.Take(count).Any(player => player != null)) invitees[0] = startPlayer;
        for (int i = count; i < invitees.Length; i++)
            if (invitees[i] == startPlayer) invitees[i] = null;
        PlayerContainer.Render([Session.Player, .. invitees], mode);
        FindLimboPlayersCheckbox.Object.IsActive = count > 1 && invitees.Count(player => player != null) > 1;
    }

    void OnRefused(Challenge challenge, string userId)
    {
        if (challenge != CurrentChallenge || PlayerContainer.Find(userId) is not { } place) return;
        place.Bubble.Say(Trans.Challenge.player_rejects_challenge_find_new);
        Timer.SetTimeout(() =>
        {
            if (IsDestroyed) return;
            place.BindPlayer(null);
            if (!PlayerContainer.HasInvitees) PanelLoader.Close(Object);
        }, MillisOfRefusal);
    }

    void OnConfirmed(Challenge challenge)
    {
        Sentence.Text = () => Trans.Vars(
            Trans.Challenge.challenge_has_been_confirmed, ("name", challenge.Opponent.ShownName()));
        RejectChallengeButton.IsActive = false;
        PanelLoader.DisableBackButton(this);
    }
}
