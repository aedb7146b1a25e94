using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Makes the object sparkle: it grows, shrinks and turns continuously.</summary>
public sealed class ShineView : Component, IFrameUpdated
{
    float passed;

    public int AnimationMillis { get; init; } = 600;

    /// <summary>Lets neighbouring sparkles start at different times.</summary>
    public int DelayMillis { get; init; }

    protected override void OnCreated() => Object.Scale = 0;

    void IFrameUpdated.OnFrame(float seconds)
    {
        passed += seconds;
        float turn = (passed - DelayMillis / 1000f) / (AnimationMillis / 1000f);
        if (turn < 0) return;
        Object.Scale = (1 - MathF.Cos(turn * MathF.PI)) / 2;
        Object.Rotation = turn * 180 % 360;
    }
}
