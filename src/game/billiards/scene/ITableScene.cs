namespace Zorvanta.Game.Billiards;

/// <summary>The parts of the screen that the match controls. The match plays the same without a screen.</summary>
public interface ITableScene
{
    /// <summary>The table's width in the screen's units.</summary>
    float TableWidth { get; }

    IStick Stick { get; }

    /// <summary>The line and the ball that show where the cue ball will go.</summary>
    IShotControl ShotGuide { get; }

    /// <summary>The button that opens the choice of spin.</summary>
    IShotControl SpinButton { get; }

    IShotControl PowerBar { get; }

    IBallOnHand BallOnHand { get; }

    /// <summary>Shows a short message to the players.</summary>
    void PrintMessage(string text);
}
