using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

/// <summary>
/// The server's messages that a context answers for as long as it lives. A code has one answer in the whole game; what others
/// should know of it, the answer tells by an event.
/// </summary>
public readonly struct MessageBinder(Context context)
{
    readonly ServerMessages messages = context.Injector.Get<ServerMessages>();

    /// <summary>Lets a command answer, a <see cref="MessageCommand{TMessage}"/> if the message has a body.</summary>
    public void Bind<TCommand>(string code) where TCommand : Command =>
        messages.Bind(context, code, typeof(TCommand).Name, context.Run<TCommand>);

    /// <summary>Lets a service answer, where one call does.</summary>
    public void Bind<TService, TMessage>(string code, Action<TService, TMessage> call) where TMessage : notnull, new()
    {
        var (services, reader) = (context.Injector, messages);
        messages.Bind(context, code, typeof(TService).Name, body => call(services.Get<TService>(), reader.Read<TMessage>(body)));
    }
}
