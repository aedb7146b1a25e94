namespace Zorvanta.Game.Billiards;

/// <summary>The match ends without a winner.</summary>
public sealed class TurnDraw : ITurnRulesResult
{
    public string Reason => "turn_draw_result";
}
