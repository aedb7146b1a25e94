namespace Zorvanta.Game.Billiards;

/// <summary>A player's group in 8-ball is decided.</summary>
public sealed record PlayerSetEventData(PoolPlayer player, string ballType);
