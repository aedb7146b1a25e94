using System.Diagnostics.CodeAnalysis;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Net;

/// <summary>A player's connection to the server, which can lag and die.</summary>
sealed class PlayersLine(IConnection line, TimeProvider time) : IConnection
{
    readonly Queue<(Message Message, DateTimeOffset Arrival)> onTheWay = [];
    readonly Random random = new(1);
    DateTimeOffset lastArrival;

    /// <summary>Whether the connection is unencrypted.</summary>
    public bool IsUnencrypted { get; init; }

    /// <summary>The longest time that a message takes, in seconds.</summary>
    public double Lag { get; set; }

    /// <summary>Whether messages get lost in both directions. Nobody notices until the other side has been silent for long.</summary>
    public bool IsDead { get; set; }

    public bool IsOpen => onTheWay.Count > 0 || line.IsOpen;

    public bool IsPrivate => !IsUnencrypted && line.IsPrivate;

    public int LongestMessage { get => line.LongestMessage; set => line.LongestMessage = value; }

    public bool TakesCompressed { get => line.TakesCompressed; set => line.TakesCompressed = value; }

    public void Send(ReadOnlySpan<byte> packet)
    {
        if (!IsDead) line.Send(packet);
    }

    public bool TryReceive([NotNullWhen(true)] out Message? message)
    {
        var now = time.GetUtcNow();
        while (line.TryReceive(out var sent))
        {
            // Messages arrive in the order in which they were sent.
            var arrival = now.AddSeconds(Lag * random.NextDouble());
            if (arrival > lastArrival) lastArrival = arrival;
            onTheWay.Enqueue((sent, lastArrival));
        }
        if (IsDead) onTheWay.Clear();
        bool hasArrived = onTheWay.TryPeek(out var next) && next.Arrival <= now;
        message = hasArrived ? onTheWay.Dequeue().Message : null;
        return hasArrived;
    }

    public void Dispose() => line.Dispose();
}
