namespace Toybox.Synth;

/// <summary>Vibrato and random pitch drift, which make a synthetic voice sound less mechanical.</summary>
/// <param name="vibratoDepth">Depth of the vibrato, in semitones.</param>
sealed class PitchVariation(double vibratoDepth, SeededRandom random)
{
    const float MaxDrift = .03f;
    const float DriftSmoothing = .2f;
    const double Semitone = .0595;
    const double VibratoFrequency = 5.3;

    float drift;

    /// <summary>Advances by one frame and returns its pitch multiplier.</summary>
    /// <param name="time">Time since the start of the phrase, in seconds.</param>
    public double Advance(double time)
    {
        drift += DriftSmoothing * ((random.Next() - .5f) * MaxDrift - drift);
        double vibrato = vibratoDepth * Semitone * Math.Sin(Math.Tau * VibratoFrequency * time);
        return 1 + drift + vibrato;
    }
}
