namespace Zorvanta.Game.Billiards;

/// <summary>The two sides of the screen: the player of this device, and the other one.</summary>
public enum PlayerType
{
    PlayerA,
    PlayerB,
}
