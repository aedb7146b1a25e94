using System.Diagnostics.CodeAnalysis;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Net;

/// <summary>A line as over an open network.</summary>
sealed class OverheardLine(IConnection line) : IConnection
{
    public bool IsOpen => line.IsOpen;

    public bool IsPrivate => false;

    public int LongestMessage { get => line.LongestMessage; set => line.LongestMessage = value; }

    public bool TakesCompressed { get => line.TakesCompressed; set => line.TakesCompressed = value; }

    public bool HasNews => line.HasNews;

    public bool IsAbandoned => line.IsAbandoned;

    public void Send(ReadOnlySpan<byte> packet) => line.Send(packet);

    public bool TryReceive([NotNullWhen(true)] out Message? message) => line.TryReceive(out message);

    public void Dispose() => line.Dispose();
}
