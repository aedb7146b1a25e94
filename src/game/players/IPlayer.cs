namespace Zorvanta.Game.Players;

/// <summary>What every player answers, whoever it is.</summary>
public interface IPlayer
{
    /// <summary>Players, seats and the owners of actions are told apart by this name.</summary>
    string Username { get; }

    string UserId { get; }

    int Coins { get; }

    /// <summary>By the points in this game kind.</summary>
    int Level { get; }

    bool IsVip();
}
