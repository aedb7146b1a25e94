using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>Handles a message from the server.</summary>
/// <typeparam name="TMessage">The class of the message's body, or <see cref="SfsObject"/> for the unparsed body.</typeparam>
public abstract class MessageCommand<TMessage> : Command where TMessage : notnull, new()
{
    [Inject] public ServerMessages Messages { get; set; } = null!;

    public sealed override void Execute() => Run(Messages.Read<TMessage>((SfsObject)Data!));

    protected abstract void Run(TMessage message);
}
