using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Net;

/// <summary>Reconnects at once, unless the player has been sent away or doesn't look.</summary>
public sealed class ReconnectionStartCommand(
    StateMachine stateMachine, ISystemStatus systemStatus, ISmartfoxServerMediator sfsMediator) : Command
{
    public override void Execute()
    {
        stateMachine.ResetState();
        if (sfsMediator.DisconnectionReason is DisconnectionTypes.GAME_ERROR or DisconnectionTypes.USER_LOGIN) return;
        if (!systemStatus.IsOnBackground()) sfsMediator.Reconnect();
    }
}
