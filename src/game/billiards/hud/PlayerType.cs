namespace Zorvanta.Game.Billiards;

/// <summary>The two sides of the screen: A is the player at this computer, B the opponent.</summary>
public enum PlayerType
{
    PlayerA,
    PlayerB,
}
