namespace Zorvanta.Engine.Audio;

/// <summary>A sound: stereo samples, left and right in turn.</summary>
public sealed record Clip(string Name, short[] Samples)
{
    public const int Rate = 44100;

    public double Seconds => Samples.Length / 2.0 / Rate;
}
