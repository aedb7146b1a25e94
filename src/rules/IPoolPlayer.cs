namespace Zorvanta.Rules;

/// <summary>A player of a match and their score so far.</summary>
public interface IPoolPlayer
{
    string Username { get; }

    /// <summary>The player's group in 8-ball: "none" until it is decided, then "solid" or "striped".</summary>
    string BallType { get; set; }

    /// <summary>Finished turns. A turn that continues after a point counts once.</summary>
    int TurnCount { get; set; }

    /// <summary>Shots that scored.</summary>
    int CarambolesCount { get; set; }

    /// <summary>Points of the French mode.</summary>
    int CarambolesPoints { get; set; }
}
