namespace Zorvanta.Contract;

/// <summary>The codes of the game kinds, as used in settings, log-ins and scores.</summary>
public static class GameZone
{
    public const string Carambole = "car";
    public const string EightBall = "ba8";
    public const string NineBall = "ba9";

    public static readonly IReadOnlyList<string> All = [Carambole, EightBall, NineBall];
}
