using Zorvanta.Contract.Connection;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Net;

public sealed class ServerMessagesTest
{
    [Fact]
    public void ACodeHasOneHandlerAndThoseOfASceneEndWithIt()
    {
        var (log, heard) = (new ErrorLog(), new List<string>());
        var root = new Part(null, services =>
        {
            services.Injector.Share(new Log(log));
            services.Injector.Share(heard);
            services.Injector.Share<ISfsSerializer, SfsSerializer>();
            services.Injector.Share<ServerMessages>();
            services.Messages.Bind("Q", (List<string> list, DisconnectionReasonResponse message) => list.Add(message.Reason));
        });
        var messages = root.Injector.Get<ServerMessages>();
        var scene = new Part(root, home => home.Messages.Bind<Answer>("G"));

        Assert.Throws<InvalidOperationException>(() => new Part(root, home => home.Messages.Bind<Answer>("G")));
        Assert.Throws<InvalidOperationException>(() => new Part(root, home => home.Messages.Bind<Answer>("Q")));

        messages.Receive("G", new() { ["a"] = 1 });
        Assert.Contains("\"G\"", Assert.Single(log.Warnings));
        messages.Receive("G", new() { ["a"] = "scene" });
        messages.Receive("Q", new() { ["a"] = "root" });
        scene.Remove();
        messages.Receive("G", new() { ["a"] = "late" });
        _ = new Part(root, home => home.Messages.Bind<Answer>("G"));
        messages.Receive("G", new() { ["a"] = "next scene" });
        Assert.Equal(["scene", "root", "next scene"], heard);
        Assert.Empty(log.Errors);
    }

    sealed class Part : Context
    {
        readonly Action<Context> bind;

        public Part(Context? root, Action<Context> bind) : base(root)
        {
            this.bind = bind;
            Start();
        }

        protected override void MapBindings() => bind(this);
    }

    sealed class Answer(List<string> heard) : MessageCommand<DisconnectionReasonResponse>
    {
        protected override void Run(DisconnectionReasonResponse message) => heard.Add(message.Reason);
    }
}
