namespace Zorvanta.Engine.Audio;

/// <summary>
/// Measures how loud a sound is to the ear, in LUFS: 0 is the maximum, 10 less sounds about half as loud. As in ITU-R BS.1770,
/// high tones count more than low ones. Only the loudest 400 ms count.
/// </summary>
public static class Loudness
{
    public const double Silence = -120;

    const double Offset = -0.691;

    /// <summary>A tenth of a second in samples, and how many of these steps are measured together.</summary>
    const int Step = Clip.Rate / 10, Window = 4;

    /// <param name="samples">Stereo, from -1 to 1, at the rate of a <see cref="Clip"/>.</param>
    public static double Of(ReadOnlySpan<float> samples) =>
        samples.IsEmpty ? Silence : Of(samples, samples[1..], 2);

    /// <param name="stride">The distance between two samples of one channel.</param>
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

    /// <summary>A second-order filter: each result depends on the two samples before it.</summary>
    struct Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        readonly double now = b0 / a0, before = b1 / a0, earlier = b2 / a0, keep = a1 / a0, keepEarlier = a2 / a0;
        double first, second;

        /// <summary>Amplifies frequencies above a limit, as the human head does.</summary>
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
