using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>
/// The context of a match scene. It brings what every match needs; the game adds its table, its status handle and the
/// commands of its turns.
/// </summary>
public abstract class GameContextBase(Context root) : MVCSContextBase(root)
{
    protected sealed override void MapBindings()
    {
        BindMatchServices();
        BindFlowCommands();
        base.MapBindings();
        ValidateGameFlowCommands();
    }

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
        Commands.Bind(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH)
            .To<UpdateSessionPlayerWhenFinishMatchCommand>().To<CommunicateMatchResultToServerCommand>().Once();

        var codes = new EventGenerator();
        OnMessage(ExtensionRequestTypes.GAME_ACTION).To<OnGameActionCommand>();
        OnMessage(ExtensionRequestTypes.GAME_SERVER_ACTION).To<OnGameActionCommand>();
        OnMessage(ExtensionRequestTypes.GAME_RESPONSE_LOST_ACTIONS).To<OnLostActionsCommand>();
        OnMessage(ExtensionRequestTypes.REQUEST_MATCH_STATUS).To<OnRequestMatchStatusCommand>();
        OnMessage(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE).To<OnPlayerProposeDrawCommand>();
        OnMessage(ExtensionRequestTypes.DRAW_REJECT_RESPONSE).To<OnPlayerRejectDrawCommand>();
        OnMessage(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE).To<OnServerFinishMatchWithDrawCommand>();
        Commands.Bind(CoreEvents.ON_OBJECT_MESSAGE).To<OnOptionalActionCommand>();

        CommandBinding OnMessage(string cmd) => Commands.Bind(codes.GenerateExtensionEvent(cmd));
    }

    void ValidateGameFlowCommands()
    {
        foreach (string name in (string[])[nameof(GameFlowEvents.GAME_START_MATCH), nameof(GameFlowEvents.GAME_REQUEST_INITIAL_STATUS)])
        {
            if (!Commands.Has(name))
                throw new InvalidOperationException($"[GameContext] You have to Bind 'GameFlowEvents.{name}' to Command");
        }
    }
}
