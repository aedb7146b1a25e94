/*
 * Sets up the board's view as soon as the mediator is registered.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class BoardMediator(BoardView view) : Mediator
{
    public override void OnRegister() => view.Init();
}
