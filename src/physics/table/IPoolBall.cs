/*
 * Combines a physics ball with its role in the game: type, colour, status and yes-or-no questions.
 */
namespace Zorvanta.Physics;

public interface IPoolBall
{
    string type { get; }
    string color { get; }
    string status { get; set; }
    int number { get; set; }
    IBall Ball { get; }
    bool IsPocked();
    bool IsCueBall();
    bool IsBlackBall();
    bool IsSolidBall();
    bool IsStripedBall();
}
