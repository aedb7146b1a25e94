using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

sealed class CountingContext(Context root) : GameContextBase(root)
{
    protected override void MapGame()
    {
        Injector.Bind<CountingTable>().ToSingleton();
        Injector.Bind<IOptionalActionHandle>().ToValue(Injector.Get<CountingTable>());
        Injector.Bind<IMatchStatusHandle>().ToValue(Injector.Get<CountingTable>());

        Commands.Bind(GameFlowEvents.GAME_START_MATCH).To<NoCommand>();
        Commands.Bind(GameFlowEvents.GAME_REQUEST_INITIAL_STATUS).To<BeginTurn>().Once();
        Commands.Bind(CountTurn.State).To<CountTurn>();
    }

    sealed class NoCommand : Command
    {
        public override void Execute() { }
    }
}
