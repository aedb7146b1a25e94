namespace Zorvanta.Game.Slots;

/// <param name="Bet">Its place in the list of bets.</param>
public readonly record struct SlotsStake(int Lines, int Bet);
