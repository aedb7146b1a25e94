using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Tests;

public sealed class SignalTest
{
    [Fact]
    public void WhatGoesWrongInOneHandlerStopsNoOtherAndIsTold()
    {
        var signal = new Signal<int>();
        int heard = 0;
        signal.Add(_ => throw new InvalidOperationException("first"));
        signal.Add(points => heard += points);
        Assert.Equal("first", Assert.Throws<InvalidOperationException>(() => signal.Send(3)).Message);
        Assert.Equal(3, heard);

        signal.Add(() => throw new InvalidOperationException("last"));
        Assert.Equal(["first", "last"],
            Assert.Throws<AggregateException>(() => signal.Send(4)).InnerExceptions.Select(error => error.Message));
        Assert.Equal(7, heard);
    }
}
