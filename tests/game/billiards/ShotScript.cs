using Zorvanta.Game.Billiards;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>
/// Shots as text. "hit3": the cue ball hits ball 3. "pot3": ball 3 falls into a pocket. "rail3/1": ball 3 touches cushion 1.
/// "rail1": the cue ball touches cushion 1.
/// </summary>
static class ShotScript
{
    public static List<Collision> Read(PoolBoardManager board, string shot)
    {
        var cueBall = board.GetCueBall().Ball;
        return [.. shot.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Collide)];

        Collision Collide(string word)
        {
            int[] numbers = [.. word.TrimStart("hitralpo".ToCharArray()).Split('/').Select(int.Parse)];
            if (word.StartsWith("hit")) return HitBall(board.Balls[numbers[0]].Ball);
            if (word.StartsWith("pot")) return Pot(board.Balls[numbers[0]].Ball);
            var ball = numbers.Length > 1 ? board.Balls[numbers[0]].Ball : cueBall;
            return Collision.CreateSegmentCollision(ball, board.Cushions[numbers[^1]].Segment, 0);
        }

        // A collision of two balls names the ball with the lower number first.
        Collision HitBall(Ball ball) => board.FindPoolBallByBall(ball).number < board.GetCueBall().number
            ? Collision.CreateBallCollision(ball, cueBall, 0)
            : Collision.CreateBallCollision(cueBall, ball, 0);

        Collision Pot(Ball ball)
        {
            ball.SetLayer(0);
            return Collision.CreateHoleCollision(ball, board.Pockets[0].hole, 0);
        }
    }
}
