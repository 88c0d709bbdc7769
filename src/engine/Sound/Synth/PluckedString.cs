namespace Toybox.Synth;

/// <summary>
/// Plucked string, synthesised with the Karplus-Strong algorithm: a short wave circulates in a delay line and gradually loses its high
/// frequencies.
/// </summary>
/// <param name="DecaySeconds">Time in which a string tuned to 220 Hz decays by 60 dB, in seconds.</param>
/// <param name="Brightness">From 0 (nylon string, plucked with the thumb) to 1 (steel string, plucked with a nail).</param>
/// <param name="PluckPosition">Plucking position along the string, from 0 to 1. The middle sounds hollow.</param>
public sealed record PluckedString(double DecaySeconds, double Brightness, double PluckPosition)
{
    public static readonly PluckedString Guitar = new(DecaySeconds: 2.4, Brightness: .4, PluckPosition: .2);
    public static readonly PluckedString Harp = new(DecaySeconds: 2.6, Brightness: .3, PluckPosition: .4);
    public static readonly PluckedString Bass = new(DecaySeconds: 1.8, Brightness: .16, PluckPosition: .3);

    /// <summary>Filter parameters of the simulated string for one pitch.</summary>
    /// <param name="Length">Length of the delay line, in samples.</param>
    /// <param name="Smoothing">Coefficient of the low-pass filter.</param>
    /// <param name="AllPass">Coefficient of the all-pass filter, which adds the fractional part of the delay.</param>
    /// <param name="Decay">Amplitude multiplier per period.</param>
    readonly record struct StringTuning(int Length, float Smoothing, float AllPass, float Decay);

    /// <summary>Synthesises a single note.</summary>
    /// <param name="pitch">Frequency of the note, in hertz.</param>
    public Audio Pluck(double pitch, double seconds)
    {
        const double CutoffFrequency = 4500;
        const double FadeInSeconds = .001;
        const double MaxFadeOutSeconds = .08;
        var (length, smoothing, allPass, decay) = Tune(pitch);
        var delayLine = CreateExcitation(length, (uint)(pitch * 8));
        var output = new float[Audio.ToSampleCount(seconds)];
        float previousSample = 0;
        float previousFiltered = 0;
        float delayed = 0;
        int index = 0;
        for (int i = 0; i < output.Length; i++)
        {
            float sample = delayLine[index];
            float filtered = decay * ((1 - smoothing) * sample + smoothing * previousSample);
            previousSample = sample;
            delayed = allPass * (filtered - delayed) + previousFiltered;
            previousFiltered = filtered;
            delayLine[index] = delayed;
            output[i] = sample;
            index++;
            if (index == length) index = 0;
        }
        return new Audio(output).LowPass(CutoffFrequency) * Curve.FadeInOut(FadeInSeconds, Math.Min(MaxFadeOutSeconds, seconds / 3));
    }

    StringTuning Tune(double pitch)
    {
        const double ReferencePitch = 220;
        // Higher strings decay faster.
        const double DecayExponent = .6;
        // The all-pass filter is inaccurate for very short delays.
        const double MinFractionalDelay = .3;
        const double MaxSmoothing = .5;
        const double BrightnessEffect = .42;
        double period = Audio.SampleRate / pitch;
        // The low-pass filter in the loop adds a delay of a fraction of a sample, so the string must be shorter by this amount.
        float smoothing = (float)(MaxSmoothing - BrightnessEffect * Brightness);
        double delay = period - smoothing;
        int length = (int)(delay - MinFractionalDelay);
        float fraction = (float)(delay - length);
        float allPass = (1 - fraction) / (1 + fraction);
        double decaySeconds = DecaySeconds * Math.Pow(ReferencePitch / pitch, DecayExponent);
        float decay = (float)Loudness.GainAfter(period, decaySeconds);
        return new(length, smoothing, allPass, decay);
    }

    /// <summary>Creates the excitation signal: the shape of the string at the moment of release.</summary>
    float[] CreateExcitation(int length, uint seed)
    {
        const float NoiseAmount = .7f;
        const double MinSmoothingRate = .12;
        const double BrightnessEffect = .5;
        var random = new SeededRandom(seed);
        var burst = new float[length];
        float smoothed = 0;
        float smoothingRate = (float)(MinSmoothingRate + BrightnessEffect * Brightness);
        double pluckIndex = length * PluckPosition;
        // The second pass starts with the smoothed value from the end, so that both ends of the string match.
        for (int pass = 0; pass < 2; pass++)
        {
            for (int i = 0; i < length; i++)
            {
                // A triangle with its tip at the plucked position, which gives each note a clear pitch from the start, is mixed with noise.
                float triangle = (float)(i < pluckIndex ? i / pluckIndex : (length - i) / (length * (1 - PluckPosition)));
                smoothed += smoothingRate * ((random.Next() - .5f) * NoiseAmount + triangle - .5f - smoothed);
                burst[i] = smoothed;
            }
        }
        return Normalize(RemoveSilentOvertones(burst));
    }

    // Removes the overtones that have a node at the plucked position.
    float[] RemoveSilentOvertones(float[] burst)
    {
        const float CombDepth = .6f;
        int length = burst.Length;
        var combed = new float[length];
        int combDelay = Math.Max(1, (int)(length * PluckPosition));
        for (int i = 0; i < length; i++) combed[i] = burst[i] - CombDepth * burst[(i + combDelay) % length];
        return combed;
    }

    static float[] Normalize(float[] samples)
    {
        float mean = samples.Average();
        float peak = samples.Max(sample => Math.Abs(sample - mean));
        return Array.ConvertAll(samples, sample => (sample - mean) / peak);
    }
}
