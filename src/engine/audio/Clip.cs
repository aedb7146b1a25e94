namespace Zorvanta.Engine.Audio;

/// <summary>A sound: stereo samples, left and right in turn, from -1 to 1 where it is heard at full volume.</summary>
public sealed record Clip(string Name, float[] Samples)
{
    public const int Rate = 44100;

    public double Seconds => Samples.Length / 2.0 / Rate;
}
