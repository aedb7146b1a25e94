using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>
/// The context of a match scene. It brings what every match needs; the game adds its table, its status handle and the
/// commands of its turns.
/// </summary>
public abstract class GameContextBase(Context root) : Context(root)
{
    protected sealed override void MapBindings()
    {
        BindMatchServices();
        BindFlowCommands();
        MapGame();
        ValidateGameFlowCommands();
    }

    /// <summary>The game's own bindings.</summary>
    protected abstract void MapGame();

    protected override void OnRemove() => Injector.Get<ActionProvider>().ForgetTurn();

    void BindMatchServices()
    {
        Bind<MatchFinisher>();
        Bind<TurnTimeManager>();
        Bind<DrawManager>();
        Bind<ConnectionChecker>();

        void Bind<T>() => Injector.Bind<T>().ToSingleton();
    }

    void BindFlowCommands()
    {
        Commands.Bind(Started).To<StartMatchCommand>().To<CheckSfsVariablesCommand>().InSequence().Once();
        Commands.Bind(CoreEvents.GAME_RESYNCRONIZE).To<MatchHandleResyncronizeCommand>().Once();
        Commands.Bind(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH).To<UpdateSessionPlayerWhenFinishMatchCommand>().Once();

        Commands.Bind(GameFlowEvents.SERVER_ENDED_MATCH).To<OnServerEndedMatchCommand>();
        Commands.Bind(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH).To<WithdrawQuestionsCommand>();
        Commands.Bind(CoreEvents.PRE_EXIT_SCENE).To<WithdrawQuestionsCommand>();

        Commands.Bind(CoreEvents.ON_OBJECT_MESSAGE).To<OnOptionalActionCommand>();
        this.Messages.Bind<OnGameActionCommand>(ExtensionRequestTypes.GAME_ACTION);
        this.Messages.Bind<OnGameActionCommand>(ExtensionRequestTypes.GAME_SERVER_ACTION);
        this.Messages.Bind<OnLostActionsCommand>(ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS);
        this.Messages.Bind<OnRequestMatchStatusCommand>(ExtensionRequestTypes.REQUEST_MATCH_STATUS);
        this.Messages.Bind<OnPlayerProposeDrawCommand>(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE);
        this.Messages.Bind<OnPlayerRejectDrawCommand>(ExtensionRequestTypes.DRAW_REJECT_RESPONSE);
        this.Messages.Bind<OnServerFinishMatchWithDrawCommand>(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE);
    }

    void ValidateGameFlowCommands()
    {
        foreach (string name in (string[])
            [nameof(GameFlowEvents.GAME_START_MATCH), nameof(GameFlowEvents.GAME_REQUEST_INITIAL_STATUS)])
        {
            if (!Commands.Has(name))
                throw new InvalidOperationException($"[GameContext] You have to Bind 'GameFlowEvents.{name}' to Command");
        }
    }
}
