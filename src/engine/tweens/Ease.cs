namespace Zorvanta.Engine.Tweens;

/// <summary>Easing functions for tweens: from the share of time that has passed to the share of the change.</summary>
public static class Ease
{
    public static float Linear(float t) => t;
    public static float InOut(float t) => t * t * (3 - 2 * t);
    public static float OutQuad(float t) => t * (2 - t);
    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => 1 - InCubic(1 - t);
    public static float InOutCubic(float t) => Mirror(InCubic, t);
    public static float InOutQuint(float t) => Mirror(static x => x * x * x * x * x, t);
    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => 1 - InExpo(1 - t);
    public static float InOutExpo(float t) => Mirror(InExpo, t);

    /// <summary>Overshoots a little and returns.</summary>
    public static float OutBack(float t) => 1 + 2.7f * (t - 1) * (t - 1) * (t - 1) + 1.7f * (t - 1) * (t - 1);

    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * 2 * MathF.PI / 0.3f) + 1;

    public static float OutBounce(float t)
    {
        // Four arcs of a bouncing ball, each lower than the one before and starting and ending at 1.
        const float n = 7.5625f, d = 2.75f;
        return t switch
        {
            < 1 / d => n * t * t,
            < 2 / d => n * (t - 1.5f / d) * (t - 1.5f / d) + 0.75f,
            < 2.5f / d => n * (t - 2.25f / d) * (t - 2.25f / d) + 0.9375f,
            _ => n * (t - 2.625f / d) * (t - 2.625f / d) + 0.984375f,
        };
    }

    static float Mirror(Func<float, float> half, float t) => t < 0.5f ? half(2 * t) / 2 : 1 - half(2 - 2 * t) / 2;
}
