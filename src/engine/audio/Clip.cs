namespace Zorvanta.Engine.Audio;

/// <summary>A sound as stereo samples, left and right alternating.</summary>
/// <param name="Gain">
/// How many times louder than its samples the sound would be at full volume. It is above 1 for sounds that are only played at
/// low volumes.
/// </param>
public sealed record Clip(string Name, short[] Samples, float Gain = 1)
{
    public const int Rate = 44100;

    public double Seconds => Samples.Length / 2.0 / Rate;
}
