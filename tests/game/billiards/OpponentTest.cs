using Zorvanta.Contract.Match;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public class OpponentTest
{
    [Theory]
    [InlineData(GameZone.Carambole, "carambole")]
    [InlineData(GameZone.EightBall, "standardMode")]
    public void A_computer_player_shows_how_it_aims_and_shoots_along_its_last_aim(string zone, string mode)
    {
        var room = new Room(zone, mode, LuxuryVenue.NAME, isBobNpc: true);
        var table = room.Ann;
        var shots = new List<ShotAction>();
        while (!table.IsMyTurn) room.NextFrame();
        table.Get<ActionProvider>().dispatcher.AddListener<ShotAction>(ActionEvents.RESPONSE_ACTION, shots.Add);

        // Past every ball, so that Bob is next.
        table.Shoot(new Vec2(0, -1), 0.3);
        for (int frame = 0; frame < 3600 && shots.Count < 2; frame++) room.NextFrame();

        Assert.Equal((true, "Bob"), (shots[1].IsSimulateAction, shots[1].ownerName));
        Assert.True(table.Scene.Aims.Count > 5);
        Assert.Equal(new Vec2(shots[1].x, shots[1].y).DegAngle(), table.Scene.Aims[^1], 6);
    }
}
