/*
 * Starts GamePanelView, which makes its object the base for panels.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class GamePanelMediator(GamePanelView view) : Mediator
{
    public override void OnRegister() => view.Init();
}
