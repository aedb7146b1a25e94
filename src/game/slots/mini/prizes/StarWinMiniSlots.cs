using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Slots;

/// <summary>Turns and scales a star at its own speed while a prize is shown.</summary>
public sealed class StarWinMiniSlots(int seed) : Component, IFrameUpdated
{
    readonly float turnTime = 2.8f * Vary(seed), pulseTime = 1.4f * Vary(seed + 1);
    float passed;

    void IFrameUpdated.OnFrame(float seconds)
    {
        passed += seconds;
        Object.Rotation = passed / turnTime * 360 % 360;
        Object.Scale = 0.65f - 0.35f * MathF.Cos(passed / pulseTime * MathF.Tau);
    }

    static float Vary(int seed) => 1.1f - 0.2f * new Random(seed).NextSingle();
}
