using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Net;

/// <summary>Whatever match was being played here, it is none any more.</summary>
public sealed class ReconnectionStartCommand(StateMachine stateMachine) : Command
{
    public override void Execute() => stateMachine.ResetState();
}
