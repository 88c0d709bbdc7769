namespace Toybox.Synth;

/// <summary>Generates the raw sound of the vocal cords, before the mouth shapes it.</summary>
sealed class VocalCords(SpeechVoice speaker)
{
    const double MinOpenFraction = .6;
    const double MaxOpenFraction = .8;

    // Fraction of each cycle during which the vocal cords are open. Breathy voices keep them open for longer.
    readonly float openFraction = (float)Math.Min(MaxOpenFraction, MinOpenFraction + speaker.Breathiness);
    readonly float smoothing = (float)(1 - Math.Exp(-Math.Tau * speaker.CutoffFrequency / Audio.SampleRate));
    readonly float oddPulseStrength = 1 - (float)speaker.Roughness;
    float phase;
    float pulseStrength = 1;
    float smoothedPulse;
    bool isOddPulse;

    public bool AreOpen => phase < openFraction;

    /// <summary>Generates the next sample.</summary>
    /// <param name="phaseStep">Phase increment per sample, in cycles.</param>
    public float Advance(float phaseStep)
    {
        phase += phaseStep;
        if (phase >= 1)
        {
            phase -= 1;
            isOddPulse = !isOddPulse;
            pulseStrength = isOddPulse ? oddPulseStrength : 1;
        }
        smoothedPulse += smoothing * (pulseStrength * GetPulse(phaseStep) - smoothedPulse);
        return smoothedPulse;
    }

    /// <summary>
    /// Returns the derivative of the glottal airflow. The vocal cords open slowly, close quickly, and then remain closed.
    /// </summary>
    /// <param name="step">Phase increment per sample, in cycles.</param>
    float GetPulse(float step)
    {
        float x = phase / openFraction;
        float flow = phase < openFraction ? 2 * x - 3 * x * x : 0;
        return flow + SmoothClosing(phase - openFraction, step);
    }

    // Returns the correction that spreads the abrupt closing of the vocal cords over two samples, to avoid aliasing.
    static float SmoothClosing(float sinceClosing, float step)
    {
        float t = sinceClosing / step;
        if (sinceClosing >= 0 && sinceClosing < step) return -.5f * (1 - t) * (1 - t);
        if (sinceClosing < 0 && sinceClosing > -step) return .5f * (t + 1) * (t + 1);
        return 0;
    }
}
