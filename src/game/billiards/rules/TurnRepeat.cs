namespace Zorvanta.Game.Billiards;

/// <summary>The same player shoots again.</summary>
public sealed class TurnRepeat : ITurnRulesResult
{
    public string Reason { get; private set; } = "turn_repeat_result";

    public void ChangeSelectedTypeBallMessage(string playerTurnName, string ballType) =>
        Reason = $"{playerTurnName}: turn_selected_ball_result ({ballType})";
}
