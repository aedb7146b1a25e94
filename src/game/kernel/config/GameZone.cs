/*
 * Compares a zone code, case included, with three known codes; for any other code all three checks
 * are false.
 */
namespace Zorvanta.Game.Kernel;

public sealed class GameZone(string name) : IGameZone
{
    public const string Carambole = "car";
    public const string EightBall = "ba8";
    public const string NineBall = "ba9";

    public string Name => name;

    public bool Is8Ball() => name == EightBall;

    public bool Is9Ball() => name == NineBall;

    public bool IsCarambole() => name == Carambole;
}
