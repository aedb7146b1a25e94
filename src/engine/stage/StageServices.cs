using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine;

/// <summary>
/// What a host provides for a stage: the clock, the log, the game's files, the sound, and access to the computer.
/// </summary>
public sealed record StageServices(TimeProvider Clock, ILogger Log, IAssets Assets, IAudioOutput Audio, IHostMachine Machine)
{
    /// <summary>The source of all random numbers in the game. A fixed seed makes a game repeatable.</summary>
    public Random Random { get; init; } = new();
}
