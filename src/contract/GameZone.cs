namespace Zorvanta.Contract;

/// <summary>The kinds of game, by the codes that settings, log-ins and scores know them by.</summary>
public static class GameZone
{
    public const string Carambole = "car";
    public const string EightBall = "ba8";
    public const string NineBall = "ba9";

    public static readonly IReadOnlyList<string> All = [Carambole, EightBall, NineBall];
}
