namespace Toybox.Synth;

/// <summary>Synthesises the sound of a struck object, which consists of ringing tones and an impact noise.</summary>
static class StruckSound
{
    /// <summary>
    /// Adds an exponentially decaying sine wave. Rotates a vector by a constant angle, which is faster than a sine function per sample.
    /// </summary>
    public static void AddTone(float[] samples, double frequency, double loudness, double decay)
    {
        double decayPerSample = Loudness.GainAfter(sampleCount: 1, decay);
        double angle = Math.Tau * frequency / Audio.SampleRate;
        double rotationCosine = decayPerSample * Math.Cos(angle);
        double rotationSine = decayPerSample * Math.Sin(angle);
        double cosine = loudness;
        double sine = 0;
        int length = Math.Min(samples.Length, (int)(decay * Audio.SampleRate));
        for (int i = 0; i < length; i++)
        {
            samples[i] += (float)sine;
            double nextCosine = rotationCosine * cosine - rotationSine * sine;
            sine = rotationSine * cosine + rotationCosine * sine;
            cosine = nextCosine;
        }
    }

    /// <summary>Adds the impact noise, which fades within 6 ms.</summary>
    public static void AddKnock(float[] samples, double pitch, double loudness)
    {
        const double Seconds = .006;
        const float Smoothing = .3f;
        var random = new SeededRandom((uint)pitch);
        float noise = 0;
        int length = Math.Min(samples.Length, (int)(Seconds * Audio.SampleRate));
        for (int i = 0; i < length; i++)
        {
            noise += Smoothing * (random.NextSigned() - noise);
            float remaining = 1 - (float)i / length;
            samples[i] += (float)loudness * 2 * noise * remaining * remaining;
        }
    }

    /// <summary>Fades in the start and fades out the end, to avoid clicks.</summary>
    public static void SoftenEdges(float[] samples, double attack)
    {
        const int MaxFadeOutLength = 240;
        int attackLength = Math.Min(samples.Length, Audio.ToSampleCount(attack));
        for (int i = 0; i < attackLength; i++) samples[i] *= .5f - .5f * MathF.Cos(MathF.PI * i / attackLength);
        int fadeOutLength = Math.Min(samples.Length, MaxFadeOutLength);
        for (int i = 0; i < fadeOutLength; i++) samples[^(i + 1)] *= (float)i / fadeOutLength;
    }
}
