using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Tests.Match;

sealed class CountingContext(Context root) : GameContextBase(root)
{
    public override void BeginFirstTurn() => Injector.Get<StateMachine>().GoTo<BeginTurn>();

    protected override void MapGame()
    {
        Injector.Bind<CountingTable>().ToSingleton();
        Injector.Bind<IOptionalActionHandle>().ToValue(Injector.Get<CountingTable>());
        Injector.Bind<IMatchStatusHandle>().ToValue(Injector.Get<CountingTable>());

    }
}
