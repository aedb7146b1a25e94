/*
 * Steps a single reel by hand, with the server's answer arriving after 0 to 199 steps, and checks
 * that it rests exactly on the drawn symbols.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Slots;

namespace Zorvanta.Game.Tests.Slots;

public sealed class ReelTest
{
    static readonly SlotsSymbol[] Drawn = [SlotsSymbol.WILD, SlotsSymbol.SYMBOL_3, SlotsSymbol.BONUS];

    /// <summary>Whenever the server answers, the reel stops on what was drawn, and on nothing else.</summary>
    [Fact]
    public void AReelStopsOnWhatWasDrawn()
    {
        var reel = new Reel(() => SlotsSymbol.SYMBOL_1);
        for (int answer = 0; answer < 200; answer++)
        {
            // The delays alternate between 0, 12 and 24.
            reel.Start(delay: answer % 3 * 12);
            int steps = 0;
            for (; reel.Phase != ReelPhase.Resting; steps++)
            {
                Assert.True(steps < 600, "It never rests.");
                // Null means that no answer has come yet, so the reel has to keep turning.
                reel.Step(steps >= answer ? Drawn : null);
            }
            Assert.Equal(Drawn, reel.Symbols.Skip(1).Take(Reel.Rows));
            Assert.Equal(0, reel.Shift);
            Assert.True(steps > answer);
        }
    }
}
