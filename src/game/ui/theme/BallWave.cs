using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Makes balls hop one after the other, to show that the game hasn't frozen while the curtain stays closed.</summary>
sealed class BallWave : Component, IFrameUpdated
{
    const float Period = 1.8f, Height = 16, HopShare = 0.35f, Shift = 0.12f;

    void IFrameUpdated.OnFrame(float seconds)
    {
        // Uses the stage's time, so that the balls on the curtain and on the picture behind it move alike.
        double turns = Stage.Time / Period + 1;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            float hop = (float)((turns - i * Shift) % 1 / HopShare);
            Object.Children[i].Y = hop is > 0 and < 1 ? 4 * Height * hop * (1 - hop) : 0;
        }
    }
}
