namespace Zorvanta.Game.Billiards;

/// <summary>What the match moves on the screen. It plays the same when nobody looks.</summary>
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

    /// <summary>Shows the players a notice.</summary>
    void PrintMessage(string text);
}
