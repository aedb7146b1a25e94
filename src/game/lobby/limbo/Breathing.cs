using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Lobby;

/// <summary>Slowly fades the object in and out, again and again.</summary>
public sealed class Breathing : Component, IFrameUpdated
{
    const float Seconds = 4, Least = 0.35f;

    float time;

    void IFrameUpdated.OnFrame(float seconds)
    {
        time += seconds;
        Object.Alpha = Least + (1 - Least) * (0.5f - 0.5f * MathF.Cos(time * MathF.Tau / Seconds));
    }
}
