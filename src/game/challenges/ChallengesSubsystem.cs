using Zorvanta.Contract.Chat;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Ui;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Challenges;

/// <summary>Matches against a chosen opponent: challenges and rematches.</summary>
public sealed class ChallengesSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[ChallengeWidgetView.RESOURCES_NAME] = ChallengeWidgetLayout.Build;
        stage.Templates[CustomChallengeWidgetView.RESOURCES_NAME] = CustomChallengeWidgetLayout.Build;
        // Adds the rematch to the panel with a match's result.
        var buildResult = stage.Templates[MatchSummaryResultView.RESOURCES_NAME];
        stage.Templates[MatchSummaryResultView.RESOURCES_NAME] = () =>
        {
            var panel = buildResult();
            return panel.With(new RematchView(panel.Get<MatchSummaryResultView>()!));
        };
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<ChallengeManager>();
        context.Injector.Share<ChallengePanels>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind(CHALLENGE_PLAYER_RESPONSE,
            (ChallengeManager challenges, ChallengePlayerResponse message) => challenges.Receive(message));
        context.Messages.Bind(CHALLENGE_CONFIRM_RESPONSE,
            (ChallengeManager challenges, ChallengeConfirmedResponse message) => challenges.ConfirmByServer(message.ChallengeId));
        context.Messages.Bind(CHALLENGE_REJECTED_RESPONSE,
            (ChallengeManager challenges, ChallengeRejectedResponse message) => challenges.RejectByServer(message));
        context.Messages.Bind(CHALLENGE_PLAYER_REJECT_RESPONSE,
            (ChallengeManager challenges, ChallengePlayerRejectResponse message) => challenges.RefuseByServer(message));
        context.Messages.Bind(CHALLENGE_USER_NOT_ACCEPT_REMATCH_RESPONSE,
            (ChallengeManager challenges, NotAcceptRematchResponse message) => challenges.RefuseRematch(message.UserId));
    }

    public override void Start(Injector services)
    {
        var (challenges, panels) = (services.Get<ChallengeManager>(), services.Get<ChallengePanels>());
        services.Get<SmartfoxServerConnector>().ConnectionLost.Add(challenges.ClearAllChallenges);
        services.Get<ISession>().Ended.Add(() =>
        {
            challenges.ClearAllChallenges();
            panels.LastConfiguration = null;
        });
        services.Get<ISceneController>().Left.Add(panels.ChangeScene);
        challenges.Received.Add(challenge =>
        {
            if (panels.ShowNext() || !panels.CanBeTold) return;
            services.Get<INotificationPanelLauncher>().Toast(
                Trans.Vars(Trans.Challenge.received_at_slots, ("name", challenge.Opponent.ShownName())));
        });
        services.Get<HomeGreetings>().Add(Greeting.Challenge, panels.ShowNext);
        challenges.Rejected.Add(rejected =>
        {
            var (challenge, reason) = rejected;
            if (!challenge.IsKnown) return;
            // The result panel already shows this as the opponent's words.
            if (challenge.IsRematch && reason is ChallengeRejectType.PLAYER_REJECT or ChallengeRejectType.WITHDRAWN) return;
            services.Get<INotificationPanelLauncher>().Toast(
                Trans.Vars(Trans.Get($"Challenge/{reason}"), ("name", challenge.Opponent.ShownName())));
        });
        var (actions, appConfig) = (services.Get<PlayerActions>(), services.Get<ApplicationConfiguration>());
        actions.Add(new(Icons.Cue, _ => Trans.UserProfile.CHALLENGE, player => AsMember(player, () => panels.Choose(player)))
        { IsEnabled = challenges.CanPlayerBeChallenged });
        actions.Add(new(Icons.Friends, _ => Trans.UserProfile.CUSTOM_CHALLENGE,
            player => AsMember(player, () => panels.Configure(player, appConfig.GetDefinition())))
        {
            IsPossible = _ => appConfig.HasMatchSettingsToConfig(),
            IsEnabled = challenges.CanPlayerBeChallenged,
            IsOnProfile = false,
        });
        ChallengeExhibits.AddTo(services.Get<Gallery>());

        void AsMember(Player player, Action challenge)
        {
            if (services.Get<ISession>().Player?.IamAnyKindGuest() == false) challenge();
            else services.Get<LiveRegisterLauncher>().LaunchLiveRegister(LiveRegisterLauncher.CHALLENGE_REASON, ChallengeIfHere);

            // The other player may have disconnected while this one was registering.
            void ChallengeIfHere()
            {
                if (challenges.CanPlayerBeChallenged(player)) challenge();
            }
        }
    }
}
