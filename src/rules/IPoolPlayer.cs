namespace Zorvanta.Rules;

/// <summary>A seat at the table and what it has reached so far.</summary>
public interface IPoolPlayer
{
    string Username { get; }

    /// <summary>The seat's group in 8-ball: "none" until it is decided, then "solid" or "striped".</summary>
    string BallType { get; set; }

    /// <summary>Finished turns; a turn that goes on after a point counts once.</summary>
    int TurnCount { get; set; }

    /// <summary>Shots that scored.</summary>
    int CarambolesCount { get; set; }

    /// <summary>Points of the French mode.</summary>
    int CarambolesPoints { get; set; }
}
