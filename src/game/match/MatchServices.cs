using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What matches need for the whole run. The root context binds it for every context.</summary>
public static class MatchServices
{
    public static void Bind(Injector root)
    {
        Share<IActionProvider, ActionProvider>();
        Share<IActionResolver, ActionResolver>();
        Share<IStateChanger, StateChanger>();
        Share<IStateMachine, StateMachine>();
        Share<IPlayerManager, PlayerManager>();
        Share<ITurnManager, TurnManager>();
        Share<IMatchManager, MatchManager>();
        Share<IMatchSessionConfigurator, MatchSessionConfigurator>();
        Share<IMatchFactory, MatchFactory>();
        Share<IMatchConfigurationFactory, MatchConfigurationFactory>();
        Share<IMatchLauncher, MatchLauncher>();
        Share<IMatchStatusManager, MatchStatusManager>();
        Share<IResyncronizer, Resyncronizer>();
        Share<IFinishMatchCalculator, FinishMatchCalculator>();
        Share<IGamePlayerFactory, GamePlayerFactory>();
        // Until the connection binds itself in its place.
        Share<IMatchServer, NoMatchServer>();

        void Share<TKey, T>() where T : TKey => root.Bind<TKey>().To<T>().ToSingleton().CrossContext();
    }
}
