using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public class SameTableTest
{
    /// <summary>No device tells the other where the balls come to rest: each computes it.</summary>
    [Theory]
    [InlineData(GameZone.Carambole, "frenchBilliard", 34)]
    [InlineData(GameZone.EightBall, "standardMode", 33)]
    [InlineData(GameZone.NineBall, "standardMode", 33)]
    public void Both_players_see_the_same_table_after_every_shot(string zone, string mode, int matches)
    {
        for (int seed = 0; seed < matches; seed++)
        {
            var random = new Random(seed);
            var room = new Room(zone, mode, seed: seed);
            for (int shot = 0; shot < 4; shot++)
            {
                var player = NextShooter(room);
                if (player == null) break;
                Assert.Equal(room.Ann.Hash, room.Bob!.Hash);
                double angle = random.NextDouble() * 2 * Math.PI;
                var spin = new Vec2(random.NextDouble() - 0.5, random.NextDouble() - 0.5);
                player.Shoot(new Vec2(Math.Cos(angle), Math.Sin(angle)), random.NextDouble(), spin);
            }
        }
    }

    [Theory]
    [InlineData(GameZone.Carambole, "carambole")]
    [InlineData(GameZone.EightBall, "standardMode")]
    public void A_player_who_comes_back_finds_the_table_of_the_other(string zone, string mode)
    {
        var room = new Room(zone, mode);
        for (int shot = 0; shot < 3; shot++)
        {
            var player = NextShooter(room)!;
            player.Shoot(new Vec2(1, 0.02 * shot), 0.9);
            room.NextFrame();
            room.RestartBob();
            NextShooter(room);
            Assert.Equal(room.Ann.Hash, room.Bob!.Hash);
            Assert.Equal(room.Ann.TurnPlayer.Username, room.Bob.TurnPlayer.Username);
            Assert.Equal(room.Ann.Board.IsFaultShot, room.Bob.Board.IsFaultShot);
            Assert.Equal(room.Ann.TurnPlayer.TurnCount, room.Bob.TurnPlayer.TurnCount);
        }
    }

    static Table? NextShooter(Room room)
    {
        for (int frame = 0; frame < 36_000; frame++)
        {
            room.NextFrame();
            if (room.Ann.Finish != null || room.Bob!.Finish != null) return null;
            if (room.Ann.State != GameEvents.GAME_STATE_SHOT_TURN || room.Bob.State != GameEvents.GAME_STATE_SHOT_TURN) continue;
            if (room.Ann.IsMyTurn) return room.Ann;
            if (room.Bob.IsMyTurn) return room.Bob;
        }
        throw new TimeoutException($"The match hangs in {room.Ann.State} and {room.Bob!.State}.");
    }
}
