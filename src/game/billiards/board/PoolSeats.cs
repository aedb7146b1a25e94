using Zorvanta.Game.Match;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The seats of the running match, as the rules see them.</summary>
public sealed class PoolSeats(PlayerManager playerManager, TurnManager turnManager) : ISeats
{
    public IPoolPlayer TurnPlayer => turnManager.GetTurnPlayer<PoolPlayer>()!;
    public IPoolPlayer Opponent => (PoolPlayer)playerManager.Players.First(seat => seat != turnManager.GetTurnPlayer());
    public bool IsFirstPlayersTurn => turnManager.GetTurnPlayerIndex() == 0;

    public void MoveToNextPlayer() => turnManager.MoveToNextPlayer();
}
