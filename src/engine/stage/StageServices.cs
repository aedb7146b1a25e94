using Microsoft.Extensions.Logging;
using Zorvanta.Engine.Audio;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Engine;

/// <summary>What a host gives a stage: the wall clock, the log, the files of the game, the loudspeakers, the machine.</summary>
public sealed record StageServices(TimeProvider Clock, ILogger Log, IAssets Assets, IAudioOutput Audio, IHostMachine Machine)
{
    /// <summary>All chance in the game. A host that wants the same game twice gives the same one.</summary>
    public Random Random { get; init; } = new();
}
