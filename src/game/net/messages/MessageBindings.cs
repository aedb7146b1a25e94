using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Net;

public static class MessageBindings
{
    extension(Context context)
    {
        public MessageBinder Messages => new(context);
    }
}
