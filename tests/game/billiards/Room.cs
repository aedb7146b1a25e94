using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>An online match of billiards.</summary>
sealed class Room : MatchRoom<Table>
{
    readonly string zone;
    readonly int seed;

    /// <param name="isBobNpc">Whether Bob is a computer player, whose shots Ann's device computes.</param>
    public Room(string zone, string mode, string venue = PassportVenue.NAME, bool isBobNpc = false, int seed = 1)
        : base(venue, mode, PoolRules.Rack(zone, "ann", new Random(seed)), isBobNpc ? ["bob"] : [])
    {
        (this.zone, this.seed) = (zone, seed);
        Ann.Join();
        if (!isBobNpc) Bob.Join();
    }

    public override void NextFrame()
    {
        base.NextFrame();
        foreach (var seat in (Seat[])[Ann, Bob])
        {
            if (seat.DisconnectReason is { } reason) throw new InvalidOperationException($"Disconnected: {reason}");
            // Stands for the server's regular messages. Without any, a device disconnects.
            if (seat.IsInRoom && seat.Device.MatchScene != null) seat.Device.Get<ConnectionChecker>().ConfirmConnection();
        }
    }

    protected override Table CreateDevice(string username, IMatchServer server) => new(username, zone, server, seed);
}
