namespace Toybox.Synth;

/// <summary>
/// Vocal tract filter, which shapes the sound of the vocal cords and the breath into vowels and consonants. The first three formants depend
/// on the speech sound, the two higher ones only on the size of the mouth.
/// </summary>
/// <param name="mouthScale">Multiplier for the higher formants. Smaller mouths have higher formants.</param>
sealed class FormantFilter(double mouthScale)
{
    const double FourthFrequency = 3500;
    const double FourthBandwidth = 300;
    const double FifthFrequency = 4600;
    const double FifthBandwidth = 500;
    const double MaxFrequency = 9000;

    readonly Resonance[] resonances = new Resonance[5];

    public void Tune(Formants formants)
    {
        TuneVowelFormant(ref resonances[0], formants.First, minBandwidth: 50, bandwidthRatio: .11);
        TuneVowelFormant(ref resonances[1], formants.Second, minBandwidth: 60, bandwidthRatio: .06);
        TuneVowelFormant(ref resonances[2], formants.Third, minBandwidth: 80, bandwidthRatio: .06);
        resonances[3].Tune(FourthFrequency * mouthScale, FourthBandwidth * mouthScale);
        resonances[4].Tune(Math.Min(MaxFrequency, FifthFrequency * mouthScale), FifthBandwidth * mouthScale);
    }

    public float Process(float sample)
    {
        for (int i = 0; i < resonances.Length; i++) sample = resonances[i].Process(sample);
        return sample;
    }

    /// <summary>
    /// Returns the volume multiplier that makes all vowels about equally loud. Otherwise, an open "a" would be far louder than an "i" or
    /// "u".
    /// </summary>
    /// <param name="pitch">Pitch of the voice, in hertz.</param>
    public float GetVolumeCorrection(double pitch)
    {
        const int VowelFormantCount = 3;
        const int HarmonicCount = 6;
        const double MinPower = .05;
        const double Exponent = -.35;
        double power = 0;
        for (int harmonic = 1; harmonic <= HarmonicCount; harmonic++)
        {
            double amplitude = 1.0 / harmonic;
            for (int i = 0; i < VowelFormantCount; i++) amplitude *= resonances[i].Gain(harmonic * pitch);
            power += amplitude * amplitude;
        }
        return (float)Math.Pow(power + MinPower, Exponent);
    }

    // Tunes a formant whose bandwidth increases with its frequency.
    static void TuneVowelFormant(ref Resonance formant, double frequency, double minBandwidth, double bandwidthRatio) =>
        formant.Tune(frequency, minBandwidth + bandwidthRatio * frequency);
}
