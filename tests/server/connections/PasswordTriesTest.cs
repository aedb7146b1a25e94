using Zorvanta.Headless;
using Zorvanta.Server.Connections;

namespace Zorvanta.Server.Tests;

public sealed class PasswordTriesTest
{
    readonly ManualClock clock = new();

    [Fact]
    public void TryingManyNamesDoesntEndTheWaitForAGuessedOne()
    {
        var tries = new PasswordTries(clock);
        for (int guess = 0; guess < 10; guess++)
        {
            Assert.True(tries.MayTry("Anna", out _));
            clock.Advance(60);
        }
        for (int number = 0; number < 10_000; number++) tries.MayTry($"{number}{new string('x', 1000)}", out _);

        Assert.True(tries.MayTry("Anna", out _));
        Assert.False(tries.MayTry("anna", out int wait));
        Assert.Equal(60, wait);
        Assert.True(tries.Pause > TimeSpan.Zero);
        clock.Advance(TimeSpan.FromMinutes(20));
        Assert.True(tries.MayTry("Anna", out _));
        Assert.Equal(TimeSpan.Zero, tries.Pause);
    }
}
