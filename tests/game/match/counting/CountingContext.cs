using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

sealed class CountingContext(Context root) : GameContextBase(root)
{
    public override void BeginFirstTurn() => Injector.Get<StateMachine>().GoTo<BeginTurn>();

    protected override void MapGame()
    {
        Injector.Bind<CountingTable>();
        Injector.Bind<IOptionalActionHandle>(Injector.Get<CountingTable>());
        Injector.Bind<IMatchStatusHandle>(Injector.Get<CountingTable>());

    }
}
