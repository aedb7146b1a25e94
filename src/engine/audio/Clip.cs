namespace Zorvanta.Engine.Audio;

/// <summary>A sound as stereo samples, left and right alternating.</summary>
public sealed record Clip(string Name, short[] Samples)
{
    public const int Rate = 44100;

    public double Seconds => Samples.Length / 2.0 / Rate;
}
