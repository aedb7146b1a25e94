using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

/// <summary>
/// Binds the server's messages to their handlers until the context ends. Each code has one handler in the whole game. If other
/// code needs to know about the message, the handler sends a signal.
/// </summary>
public readonly struct MessageBinder(Context context)
{
    readonly ServerMessages messages = context.Injector.Get<ServerMessages>();

    /// <summary>Runs a command for each message; a <see cref="MessageCommand{TMessage}"/> if the message has a body.</summary>
    public void Bind<TCommand>(string code) where TCommand : Command =>
        messages.Bind(context, code, typeof(TCommand).Name, context.Run<TCommand>);

    /// <summary>Calls a service for each message, where a single call is enough.</summary>
    public void Bind<TService, TMessage>(string code, Action<TService, TMessage> call) where TMessage : notnull, new()
    {
        var (services, reader) = (context.Injector, messages);
        messages.Bind(context, code, typeof(TService).Name, body => call(services.Get<TService>(), reader.Read<TMessage>(body)));
    }
}
