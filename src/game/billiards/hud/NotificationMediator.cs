/*
 * Runs the notification view's Init when the mediator is registered.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class NotificationMediator(NotificationView view) : Mediator
{
    public override void OnRegister() => view.Init();
}
