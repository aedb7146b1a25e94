namespace Zorvanta.Engine.Audio;

/// <summary>
/// How loud a sound is to the ear, in LUFS: 0 is as loud as can be, 10 less is about half as loud. High tones count more than
/// low ones, and the loudest 400 ms count alone, as ITU-R BS.1770 has it.
/// </summary>
public static class Loudness
{
    public const double Silence = -120;

    const double Offset = -0.691;

    /// <summary>A tenth of a second; four of them are measured together.</summary>
    const int Step = Clip.Rate / 10, Window = 4;

    /// <param name="samples">Stereo, from -1 to 1, at the rate of a <see cref="Clip"/>.</param>
    public static double Of(ReadOnlySpan<float> samples) =>
        samples.IsEmpty ? Silence : Of(samples, samples[1..], 2);

    /// <param name="stride">How far one sample of a side is from the next.</param>
    public static double Of(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int stride = 1)
    {
        double[] energy = new double[left.Length / stride / Step + 1];
        Measure(left);
        Measure(right);
        double loudest = 0;
        for (int i = 0; i < energy.Length; i++)
        {
            double sum = 0;
            for (int j = i; j < Math.Min(energy.Length, i + Window); j++) sum += energy[j];
            loudest = Math.Max(loudest, sum);
        }
        return loudest == 0 ? Silence : Math.Max(Silence, Offset + 10 * Math.Log10(loudest / (Step * Window)));

        void Measure(ReadOnlySpan<float> side)
        {
            Filter head = Filter.Shelf(1681.97, 4, 0.7072), ear = Filter.HighPass(38.135, 0.5003);
            for (int i = 0; i < side.Length; i += stride)
            {
                double heard = ear.Next(head.Next(side[i]));
                energy[i / stride / Step] += heard * heard;
            }
        }
    }

    /// <summary>A filter of second order, each sample from the two before it.</summary>
    struct Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        readonly double now = b0 / a0, before = b1 / a0, earlier = b2 / a0, keep = a1 / a0, keepEarlier = a2 / a0;
        double first, second;

        /// <summary>Raises what lies above a frequency, as the head does.</summary>
        public static Filter Shelf(double hertz, double decibels, double quality)
        {
            double k = Math.Tan(Math.PI * hertz / Clip.Rate), high = Math.Pow(10, decibels / 20), band = Math.Pow(high, 0.4997);
            return new(high + band * k / quality + k * k, 2 * (k * k - high), high - band * k / quality + k * k,
                1 + k / quality + k * k, 2 * (k * k - 1), 1 - k / quality + k * k);
        }

        public static Filter HighPass(double hertz, double quality)
        {
            double k = Math.Tan(Math.PI * hertz / Clip.Rate), norm = 1 + k / quality + k * k;
            return new(norm, -2 * norm, norm, norm, 2 * (k * k - 1), 1 - k / quality + k * k);
        }

        public double Next(double sample)
        {
            double result = now * sample + first;
            first = before * sample - keep * result + second;
            second = earlier * sample - keepEarlier * result;
            return result;
        }
    }
}
