/*
 * Tests how players challenge each other online: how a challenge is sent, shown, queued, answered,
 * withdrawn or refused, and how a rematch follows a match. Anna and Ben enter a shared game before
 * each test, and Carl joins where a third player is needed. Send and Challenge go through the
 * menus, while some tests call the managers or the server directly to reach a state the screens
 * don't lead to. Running one client also moves the others on, and the texts on their screens are
 * the main evidence.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Challenges;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Challenges;

public sealed class ChallengesTest : IDisposable
{
    readonly OnlineGame anna, ben;

    /// <summary>
    /// xUnit creates the class anew for each test, so no challenge or match carries over from one
    /// test to the next.
    /// </summary>
    public ChallengesTest()
    {
        anna = new OnlineGame().EnterAs("Anna");
        ben = new OnlineGame(beside: anna).EnterAs("Ben");
    }

    public void Dispose()
    {
        // Ben goes first because his game was created beside Anna's.
        ben.Dispose();
        anna.Dispose();
    }

    [Theory]
    [InlineData("Home")]
    [InlineData("CustomVenue")]
    public void AcceptingAChallengeStartsTheMatch(string scene)
    {
        if (scene != "Home") ben.Get<ISceneController>().Go(LobbyScenes.CustomVenue);
        ben.RunUntil(() => ben.Scene == scene, scene);
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        anna.WaitToRead("Ben");
        // Searches the whole stage and not only the scene, so a challenge left over in another
        // layer would be found too.
        Assert.Empty(ben.Stage.Root.GetInTree<ChallengeWidgetView>());
    }

    [Fact]
    public void AHousePlayerCanBeChallenged()
    {
        anna.Get<HomeMenu>().Open(HomePlace.PlayersOnline);
        anna.Run(1);
        // Anna and Ben are the only clients that have entered, so another name in the list is a
        // house player. Nobody clicks to accept for it; the match has to start by itself.
        string name = anna.Stage.Scene!.GetInTree<PlayerRowView>().Select(row => row.Player.Username)
            .First(name => name is not ("Anna" or "Ben"));
        anna.Click(name);
        anna.Run(0.5);
        anna.Click(Trans.UserProfile.CHALLENGE);
        anna.Run(0.5);
        anna.Click(Passport);
        anna.RunUntil(() => anna.Scene == "Match", "match");
        anna.WaitToRead(name);
    }

    [Fact]
    public void AChallengeThatArrivesOverAFormStaysWhenTheFormCloses()
    {
        anna.Get<LiveRegisterLauncher>().LaunchConfirmAccount();
        anna.Run(0.5);
        anna.Type("anna@example.org");
        anna.Press(Key.Tab);
        anna.Type("secret");
        // Sent through the manager while Anna's form is still open, so that the challenge and the
        // closing of the form overlap.
        ben.Get<ChallengeManager>().ChallengePlayer(anna.Get<ISession>().Player!, VenueConfiguration.Standard[0]);
        anna.Press(Key.Enter);
        anna.WaitToRead(Trans.Login.account_is_safe);
        anna.Run(1);
        Assert.False(anna.Reads(Trans.Login.live_confirm_account_title));
        Assert.True(anna.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
    }

    [Fact]
    public void AChallengeThatArrivesDuringAQuestionIsNotAnsweredByIt()
    {
        anna.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(SelectCountryView.RESOURCES_NAME));
        anna.Run(0.5);
        anna.Click("Belgium");
        anna.Run(0.5);
        ben.Get<ChallengeManager>().ChallengePlayer(anna.Get<ISession>().Player!, VenueConfiguration.Standard[0]);
        anna.Run(0.5);
        // Enter has to answer the question about the country. If it reached the challenge instead,
        // the button checked below would be gone.
        anna.Press(Key.Enter);
        anna.WaitToRead(Trans.Settings.CountryChanged);
        anna.Run(1);
        Assert.False(anna.Reads("Belgium"));
        Assert.True(anna.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
    }

    [Fact]
    public void AChallengeThatAppearsUnderThePlayersHandIsNotDeclinedByIt()
    {
        ben.Get<ChallengeManager>().ChallengePlayer(anna.Get<ISession>().Player!, VenueConfiguration.Standard[0]);
        anna.WaitToRead(Trans.Challenge.CONFIRM_CHALLENGE);
        // A challenge ignores input for a moment after it appears. Both Escape and its close
        // button come too early here, while the same Escape a second later declines it.
        anna.Press(Key.Escape);
        anna.Click(anna.Stage.Scene!.GetInTree<ChallengeWidgetView>().Single().Object.Descend().First(node => node.Name == "Close"));
        anna.Run(1);
        Assert.True(anna.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
        anna.Press(Key.Escape);
        anna.Run(1);
        Assert.False(anna.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
    }

    [Fact]
    public void TheOtherPlayerIsToldWhyAChallengeEnded()
    {
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.REFUSE_CHALLENGE);
        anna.WaitToRead(Trans.Vars(Trans.Challenge.challenge_has_been_rejected, ("name", "Ben")));
        // The challenger's panel may stay for a while to show the reason, but must have closed
        // after five seconds.
        anna.Run(5);
        Assert.False(anna.Reads(Trans.Challenge.CANCEL_CHALLENGE));

        Challenge(anna, "Ben");
        anna.Press(Key.Escape);
        ben.WaitToRead(Trans.Challenge.challenge_withdrawn);
        ben.Run(5);
        Assert.False(ben.Reads(Trans.Challenge.CONFIRM_CHALLENGE));

        Challenge(anna, "Ben");
        // Cutting the connection has to be the last case, since Anna can't send another challenge
        // after it.
        anna.Line!.Dispose();
        ben.WaitToRead(Trans.Vars(Trans.Challenge.challenge_cancel_reason_player_is_offline, ("name", "Anna")));
    }

    [Fact]
    public void ACustomChallengeIsPlayedInTheChosenMode()
    {
        Configure();
        ben.WaitToRead(TransGame.Limbo.title_carambole);
        // The challenge takes no clicks just after it appears, so an immediate click would be
        // lost.
        ben.Run(0.5);
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        Assert.Equal(PoolRules.CaramboleMode, anna.Get<MatchManager>().Match!.TypeModeA!.Name);
    }

    [Fact]
    public void TheChallengerIsToldThatACustomChallengeWasRefused()
    {
        Configure();
        ben.WaitToRead(Trans.Challenge.REFUSE_CHALLENGE);
        ben.Run(0.5);
        ben.Click(Trans.Challenge.REFUSE_CHALLENGE);
        // A refused custom challenge has its own message, unlike the plain one, which names the
        // player who rejected it.
        anna.WaitToRead(Trans.Challenge.player_rejects_challenge_find_new);
        anna.Run(5);
        Assert.False(anna.Reads(Trans.UserProfile.CUSTOM_CHALLENGE));
        // The refused challenge doesn't block the next one.
        Challenge(anna, "Ben");
    }

    [Fact]
    public void ASecondChallengeWaitsUntilTheFirstIsAnswered()
    {
        using var carl = new OnlineGame(beside: anna).EnterAs("Carl");
        Challenge(anna, "Ben");
        // Challenge waits for a confirm button on Ben's screen. Anna's challenge already shows
        // one, so this returns while Carl's is still waiting behind it.
        Challenge(carl, "Ben");
        Assert.True(ben.Reads(Received("Anna")));
        // A challenge that Ben hasn't seen yet is withdrawn without a message.
        carl.Press(Key.Escape);
        carl.Run(2);
        Assert.False(ben.Reads(Trans.Challenge.challenge_withdrawn));
        Challenge(carl, "Ben");
        // The button belongs to Anna's challenge, which is still in front. Refusing it brings up
        // Carl's second one.
        ben.Click(Trans.Challenge.REFUSE_CHALLENGE);
        ben.WaitToRead(Received("Carl"));
        ben.Run(1);
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        anna.RunUntil(() => carl.Scene == "Match" && ben.Scene == "Match", "match");
    }

    [Fact]
    public void ChallengesToAPlayerWhoHasDisabledThemAreRefused()
    {
        ben.Get<Settings>().Challenge = SettingsType.CHALLENGE_DISABLE;
        // Send and not Challenge, which would wait for a panel that Ben never gets to see.
        Send(anna, "Ben");
        anna.WaitToRead(Trans.Vars(Trans.Challenge.challenge_has_been_rejected, ("name", "Ben")));
        Assert.False(ben.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
    }

    [Fact]
    public void ARematchNeedsOneClickFromEachPlayer()
    {
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        PlayToADraw();
        anna.Click(Trans.Challenge.REMATCH);
        ben.WaitToRead(Trans.Challenge.i_want_rematch);
        // Ben has all the time he needs to answer.
        ben.Run(60);
        Assert.All([anna, ben], game => Assert.False(game.Reads(Trans.Challenge.I_can_not_play_now)));
        // Ben's click both answers Anna's request and starts the match. PlayToADraw fails if
        // either player needs another click.
        ben.Click(Trans.Challenge.REMATCH);
        PlayToADraw();
        anna.Click(Trans.Buttons.GO_TO_HOME);
        ben.WaitToRead(Trans.Challenge.I_can_not_play_now);
        Assert.False(ben.Reads(Trans.Challenge.REMATCH));
        anna.WaitFor("Home");
    }

    /// <summary>Clients choose the ids of challenges, and the ids of matches are no secret.</summary>
    [Fact]
    public void AskingForARematchAcceptsNoOtherChallenge()
    {
        using var carl = new OnlineGame(beside: anna).EnterAs("Carl");
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        PlayToADraw();
        SessionPlayer[] players = [carl.Get<ISession>().Player!, ben.Get<ISession>().Player!];
        // Carl's challenge carries the id of the match Ben has just played. If the id alone
        // decided, Ben's click on rematch would count as accepting Carl, and Carl would leave
        // Home.
        carl.Get<ISmartfoxServerMediator>().RequestChallengePlayer(new()
        {
            Id = ben.Get<MatchManager>().Match!.Id,
            PlayerNames = [.. players.Select(player => player.Username)],
            PlayerIds = [.. players.Select(player => player.UserId)],
            Venue = PassportVenue.NAME,
            GameModes = [PoolRules.CaramboleMode, MatchRules.TwoPlayers],
        });
        ben.Run(1);
        ben.Click(Trans.Challenge.REMATCH);
        anna.WaitToRead(Trans.Challenge.i_want_rematch);
        // Anna has received the request and Carl is still at Home, so the click went to the
        // opponent of the last match.
        Assert.Equal("Home", carl.Scene);
    }

    /// <summary>Ben's changed client refuses a rematch, but accepts Anna's request when she has gone.</summary>
    [Fact]
    public void ARematchRequestThatCrossesTheRefusalEndsWhenThePlayerLeaves()
    {
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        PlayToADraw();
        // The id is read before Anna leaves the match, because Ben's late confirmation below has
        // to name it.
        string id = anna.Get<MatchManager>().Match!.Id;
        ben.Get<ISmartfoxServerMediator>().RequestNotAcceptRematch(new());
        // The request goes out after Ben's refusal but before Anna has read it, so the two
        // messages cross.
        anna.Get<ChallengeManager>().ChallengeRematch(anna.Get<MatchManager>().Match!, ben.Get<ISession>().Player!);
        anna.WaitToRead(Trans.Challenge.I_can_not_play_now);
        anna.Click(Trans.Buttons.GO_TO_HOME);
        anna.WaitFor("Home");
        ben.Get<ISmartfoxServerMediator>().RequestChallengeConfirm(new() { Id = id });
        anna.Run(1);
        // Anna is at Home by now, so the confirmation must not open a match with a player who has
        // left.
        Assert.Equal(0, anna.Server!.Matches.Count);
    }

    [Fact]
    public void NoRematchIsOfferedAfterAPlayerHasLeftTheMatch()
    {
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        anna.Run(5);
        anna.Press(Key.Escape);
        anna.Run(0.5);
        anna.Click(Trans.Buttons.YES);
        // Ben's summary is on the screen once this button shows, so the missing rematch button is
        // not just late.
        ben.WaitToRead(Trans.Buttons.PLAY_AGAIN);
        Assert.False(ben.Reads(Trans.Challenge.REMATCH));
    }

    [Theory]
    [InlineData("GO_TO_HOME")]
    [InlineData("PLAY_AGAIN")]
    public void AChallengeReceivedAtTheSummaryIsShownWhenThePlayerLeavesIt(string way)
    {
        using var carl = new OnlineGame(beside: anna).EnterAs("Carl");
        Challenge(anna, "Ben");
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        PlayToADraw();
        // At the summary Ben gets only a notice, not the panel that Challenge would wait for.
        Send(carl, "Ben");
        carl.WaitToRead(Trans.Challenge.waiting_player_confirmation);
        ben.WaitToRead(Trans.Vars(Trans.Challenge.received_at_slots, ("name", "Carl")));
        Assert.False(ben.Reads(Received("Carl")));
        // The test data holds the last part of the text's key, so GO_TO_HOME looks up
        // "Buttons/GO_TO_HOME".
        ben.Click(Trans.Get($"Buttons/{way}"));
        ben.WaitToRead(Received("Carl"));
        ben.Run(1);
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        carl.RunUntil(() => carl.Scene == "Match" && ben.Scene == "Match", "match");
    }

    [Fact]
    public void AChallengeReceivedDuringAMatchIsRefusedAtOnce()
    {
        ben.BeginMatch();
        // This server never sends a challenge during a match, but other servers may.
        var (challenger, player) = (anna.Get<ISession>().Player!, ben.Get<ISession>().Player!);
        // Sends the message straight to Ben's session, past the server's own handling of
        // challenges.
        ben.Server!.FindSession(long.Parse(player.UserId))!.Respond(
            ExtensionRequestTypes.CHALLENGE_PLAYER_RESPONSE, new ChallengePlayerResponse
            {
                Id = "1",
                Type = ChallengeMessage.DEFAULT,
                PlayerNames = [challenger.Username, player.Username],
                PlayerIds = [challenger.UserId, player.UserId],
                Venue = PassportVenue.NAME,
                GameModes = [PoolRules.CaramboleMode, MatchRules.TwoPlayers],
            });
        ben.Run(1);
        // Nothing may be left waiting, or the challenge would come up after the match.
        Assert.Null(ben.Get<ChallengeManager>().NextReceived);
    }

    [Fact]
    public void AChallengeReceivedAtTheSlotsIsShownAtHome()
    {
        ben.Click(Trans.HomeButtons.SLOTS);
        ben.WaitFor("SlotsHome");
        // Ben sees only a notice here, so Challenge, which waits for the confirm button, can't be
        // used.
        Send(anna, "Ben");
        anna.WaitToRead(Trans.Challenge.waiting_player_confirmation);
        ben.WaitToRead(Trans.Vars(Trans.Challenge.received_at_slots, ("name", "Anna")));
        Assert.False(ben.Reads(Received("Anna")));
        ben.Get<ISceneController>().Go(LobbyScenes.Home);
        ben.WaitToRead(Received("Anna"));
    }

    [Fact]
    public void AWithdrawnChallengeIsRemovedFromUnderAnotherPanel()
    {
        Challenge(anna, "Ben");
        ben.Get<PlayerActions>().OpenProfile(ben.Get<ISession>().Player!);
        ben.Run(1);
        anna.Press(Key.Escape);
        ben.WaitToRead(Trans.Challenge.challenge_withdrawn);
        ben.Run(1);
        // Only the challenge underneath may go; the profile that Ben opened over it stays. Closing
        // the profile then shows that nothing is left below.
        Assert.True(ben.Get<IPanelLoader>().HasPanel(UserProfileView.RESOURCES_NAME));
        ben.Press(Key.Escape);
        ben.Run(1);
        Assert.False(ben.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
    }

    [Fact]
    public void AClickInAPlayersMenuDoesNotAnswerTheChallengeUnderIt()
    {
        // The menu is opened before the challenge comes, so both are on the screen when Ben
        // clicks.
        ben.Get<PlayerActions>().Offer(anna.Get<ISession>().Player!);
        Challenge(anna, "Ben");
        ben.RunUntil(() => ben.Stage.Root.GetInTree<ChallengeWidgetView>().Any(), "challenge");
        ben.Run(0.5);
        ben.Click(Trans.UserProfile.ADD_AS_FRIEND);
        ben.Run(1);
        // This click works only if the challenge is still open, which proves that the click in the
        // menu didn't answer it.
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        ben.WaitFor("Match");
    }

    [Fact]
    public void EnterDoesNotPressButtonsUnderAChallenge()
    {
        ben.Get<HomeMenu>().Open(HomePlace.Bonus);
        Challenge(anna, "Ben");
        // The bonus page lies under the challenge. Enter must neither answer the challenge nor
        // reach that page, and the empty panel buffer at the end shows that no panel was left
        // waiting.
        ben.Press(Key.Enter);
        ben.Run(1);
        Assert.True(ben.Reads(Trans.Challenge.CONFIRM_CHALLENGE));
        ben.Press(Key.Escape);
        ben.Run(1);
        ben.Press(Key.Enter);
        ben.Run(1);
        Assert.True(ben.Get<IPanelLoader>().IsBufferEmpty());
    }

    [Theory]
    [InlineData("Home")]
    [InlineData("Avatarometer")]
    public void AChallengeReceivedDuringASceneChangeIsShownAfterwards(string scene)
    {
        // Choosing takes Anna about two seconds, long enough for a scene change to finish. So she
        // stops at the choice of venue, Ben starts the change, and one click then sends the
        // challenge in the middle of it.
        Choose(anna, "Ben", Trans.UserProfile.CHALLENGE);
        var scenes = ben.Get<ISceneController>();
        if (scene == "Home") scenes.Go(LobbyScenes.Home);
        else scenes.Go(AvatarEditor.Scene);
        anna.Click(Passport);
        ben.Run(3);
        Assert.True(anna.Reads(Trans.Challenge.waiting_player_confirmation));
        Assert.True(ben.Reads(Received("Anna")));
    }

    [Fact]
    public void AClickMeantForTheLobbyDoesNotAnswerAChallengeThatHasJustCome()
    {
        Send(anna, "Ben");
        // Ben's pointer rests on the play button before the challenge appears, as if about to
        // click it.
        ben.MoveTo(ben.Stage.Root.GetInTree<LocalizedText>().First(text => text.Text() == Trans.HomeButtons.PLAY).Object);
        ben.WaitToRead(Trans.Challenge.CONFIRM_CHALLENGE);
        // After 0.2 seconds the challenge still ignores the press. A second later it can be
        // clicked, so the early press neither answered nor closed it.
        ben.Run(0.2);
        ben.Press();
        ben.Release();
        ben.Run(1);
        Assert.True(ben.CanClick(Trans.Challenge.CONFIRM_CHALLENGE));
        ben.Click(Trans.Challenge.CONFIRM_CHALLENGE);
        ben.RunUntil(() => ben.Scene == "Match", "match");
    }

    /// <summary>
    /// Takes a match that both players have accepted to its summary, where a rematch is offered.
    /// Anna proposes the draw by a request to the server, and Ben agrees on the screen.
    /// </summary>
    void PlayToADraw()
    {
        OnlineGame[] games = [anna, ben];
        // The scene alone is not enough: the proposal is sent in the match's room, so both clients
        // must be playing online first.
        anna.RunUntil(
            () =>
                games.All(game => game.Scene == "Match" && game.Get<ISmartfoxServerMediator>().IamPlayingOnlineMatch()), "match");
        anna.Run(5);
        anna.Get<ISmartfoxServerMediator>().RequestInRoom(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        anna.Run(1);
        ben.Click(Trans.Buttons.YES);
        anna.RunUntil(() => games.All(game => game.Reads(Trans.Challenge.REMATCH)), "result");
        anna.Run(2);
    }

    /// <summary>
    /// Sends a challenge and waits until both sides show it. It looks for the confirm button on
    /// Ben's screen whatever name is given, so it only suits challenges to Ben.
    /// </summary>
    void Challenge(OnlineGame game, string other)
    {
        Send(game, other);
        game.WaitToRead(Trans.Challenge.waiting_player_confirmation);
        ben.WaitToRead(Trans.Challenge.CONFIRM_CHALLENGE);
        // A second is longer than a new challenge ignores input, so the caller can click or press
        // a key at once.
        game.Run(1);
    }

    /// <summary>
    /// Returns as soon as the venue is clicked, without waiting for an answer or a panel. Tests in
    /// which the challenge is refused or held back need this.
    /// </summary>
    static void Send(OnlineGame game, string other)
    {
        Choose(game, other, Trans.UserProfile.CHALLENGE);
        game.Click(Passport);
    }

    /// <summary>
    /// Sends Ben a custom challenge, which asks for the game mode after the venue. It waits only
    /// for Anna's side, so callers must wait for Ben's panel themselves.
    /// </summary>
    void Configure()
    {
        Choose(anna, "Ben", Trans.UserProfile.CUSTOM_CHALLENGE);
        anna.Click(Passport);
        anna.Run(1);
        anna.Click(TransGame.Limbo.title_carambole);
        anna.Click(Trans.Challenge.SEND_CHALLENGE);
        anna.WaitToRead(Trans.Challenge.waiting_player_confirmation);
    }

    /// <summary>Chooses an action from a player's menu in the list of players. The choice of a venue follows.</summary>
    static void Choose(OnlineGame game, string other, string action)
    {
        game.Get<HomeMenu>().Open(HomePlace.PlayersOnline);
        game.WaitToRead(other);
        // The pauses here and below let each panel settle before the next click.
        game.Run(1);
        game.Click(other);
        game.Run(0.5);
        game.Click(action);
        game.Run(0.5);
    }

    static string Passport => Trans.Get("Venues/Passport");

    /// <summary>
    /// The text names the challenger, which tells two waiting challenges apart where the confirm
    /// button alone can't.
    /// </summary>
    static string Received(string name) => Trans.Vars(Trans.Challenge.player_challenge_received, ("name", name));
}
