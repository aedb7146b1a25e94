using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Desktop.Sound;
using Zorvanta.Engine.Audio;
using static SDL.SDL3;

namespace Zorvanta.Desktop.Tests;

public sealed class LoudspeakersTest
{
    [Fact]
    public void ASoundPlaysUntilItIsStopped()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy");
        using var loudspeakers = new Loudspeakers(NullLogger.Instance);
        var voice = loudspeakers.Play(new Clip("Click", new short[2 * 2 * Clip.Rate]), 1, loop: false);
        loudspeakers.Advance();
        Assert.True(voice.IsPlaying);
        voice.Stop();
        loudspeakers.Advance();
        Assert.False(voice.IsPlaying);
    }
}
