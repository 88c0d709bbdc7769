namespace Toybox.Synth;

/// <summary>Acoustic material of a struck object, defined by its overtones and their decay times.</summary>
/// <param name="Overtones">Frequency ratio to the fundamental, volume, and decay time relative to the fundamental.</param>
/// <param name="DecaySeconds">Time in which the fundamental decays by 60 dB, for an object tuned to 440 Hz, in seconds.</param>
/// <param name="Knock">Volume of the impact noise.</param>
public sealed record Material(double DecaySeconds, double Knock,
    params (double FrequencyRatio, double Amplitude, double DecayFactor)[] Overtones)
{
    /// <summary>Acoustic properties of hollow plastic bricks: a few overtones that fade quickly.</summary>
    public static readonly Material Plastic = new(
        DecaySeconds: .09, Knock: .25, (1, 1, 1), (1.58, .5, .7), (2.31, .3, .5), (3.4, .12, .35));

    /// <summary>Acoustic properties of wooden bars without a definite pitch.</summary>
    public static readonly Material Wood = new(
        DecaySeconds: .28, Knock: .14, (1, 1, 1), (2.76, .28, .45), (5.4, .1, .22), (8.93, .03, .12));

    /// <summary>Acoustic properties of tuned marimba bars, whose first overtone is two octaves above the fundamental.</summary>
    public static readonly Material Marimba = new(DecaySeconds: .9, Knock: .12, (1, 1, 1), (3.98, .5, .28), (9.6, .18, .1));

    /// <summary>Acoustic properties of small steel bars, as in a glockenspiel or a music box.</summary>
    public static readonly Material Metal = new(DecaySeconds: 1.5, Knock: .05, (1, 1, 1), (2.756, .5, .5), (5.404, .16, .25));

    /// <summary>Acoustic properties of round bells, with their characteristic minor third.</summary>
    public static readonly Material Bell = new(
        DecaySeconds: 1.8, Knock: .04, (.5, .4, 1.4), (1, 1, 1), (1.19, .45, .8), (1.5, .25, .6), (2, .5, .5), (2.76, .14, .3));

    public static readonly Material Glass = new(
        DecaySeconds: .55, Knock: .03, (1, 1, 1), (2.32, .4, .7), (4.25, .14, .45), (6.63, .05, .3));

    /// <summary>Acoustic properties of drumheads and balls.</summary>
    public static readonly Material Skin = new(DecaySeconds: .22, Knock: .1, (1, 1, 1), (1.59, .45, .6), (2.14, .25, .5), (2.65, .12, .4));

    /// <summary>Acoustic properties of thin sheet metal, such as cups, buckets and lids.</summary>
    public static readonly Material Tin = new(
        DecaySeconds: .4, Knock: .08, (1, 1, 1), (1.47, .6, .8), (2.09, .5, .7), (2.56, .3, .6), (3.9, .15, .4));

    /// <summary>Synthesises the sound of a single hit.</summary>
    /// <param name="pitch">Fundamental frequency, in hertz.</param>
    /// <param name="hardness">Hardness of the beater, from 0 to 1. A soft beater excites only the low tones, a hard one all tones.</param>
    /// <param name="decayFactor">Decay time multiplier.</param>
    public Audio Hit(double pitch, double hardness = .5, double decayFactor = 1)
    {
        const double MaxSeconds = 4;
        const double MaxFrequency = 11000;
        const double ReferencePitch = 440;
        const double DecayExponent = .5;
        const double FadeOutSeconds = .01;
        const double MinAttackSeconds = .0004;
        const double AddedSoftAttackSeconds = .0025;
        // Small objects ring for a shorter time than large ones of the same material.
        double decay = DecaySeconds * decayFactor * Math.Pow(ReferencePitch / pitch, DecayExponent);
        double longestDecay = Overtones.Max(tone => tone.DecayFactor) * decay;
        var samples = new float[Audio.ToSampleCount(Math.Min(longestDecay, MaxSeconds) + FadeOutSeconds)];
        foreach (var tone in Overtones)
        {
            double frequency = pitch * tone.FrequencyRatio;
            if (frequency > MaxFrequency) continue;
            double loudness = tone.Amplitude * GetBrightness(hardness, tone.FrequencyRatio);
            StruckSound.AddTone(samples, frequency, loudness, decay * tone.DecayFactor);
        }
        StruckSound.AddKnock(samples, pitch, Knock * hardness);
        double attackSeconds = MinAttackSeconds + AddedSoftAttackSeconds * (1 - hardness);
        StruckSound.SoftenEdges(samples, attackSeconds);
        return new(samples);
    }

    /// <summary>Returns the volume multiplier of an overtone for a beater of the given hardness.</summary>
    static double GetBrightness(double hardness, double frequencyRatio)
    {
        const double GainOfSoftBeater = .15;
        double gainPerOctave = GainOfSoftBeater + (1 - GainOfSoftBeater) * hardness;
        return Math.Pow(gainPerOctave, Math.Log2(frequencyRatio + 1) - 1);
    }
}
