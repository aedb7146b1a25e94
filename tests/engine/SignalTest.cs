using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Tests;

public sealed class SignalTest
{
    [Fact]
    public void AnErrorInOneHandlerStopsNoOtherAndIsThrown()
    {
        var signal = new Signal<int>();
        int sum = 0;
        signal.Add(_ => throw new InvalidOperationException("first"));
        signal.Add(points => sum += points);
        Assert.Equal("first", Assert.Throws<InvalidOperationException>(() => signal.Send(3)).Message);
        Assert.Equal(3, sum);

        signal.Add(() => throw new InvalidOperationException("last"));
        Assert.Equal(["first", "last"],
            Assert.Throws<AggregateException>(() => signal.Send(4)).InnerExceptions.Select(error => error.Message));
        Assert.Equal(7, sum);
    }
}
