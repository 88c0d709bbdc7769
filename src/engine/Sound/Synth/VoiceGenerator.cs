namespace Toybox.Synth;

/// <summary>Formant synthesiser that generates the audio samples of a voice from a sequence of <see cref="VoiceFrame"/>s.</summary>
sealed class VoiceGenerator(SpeechVoice speaker, uint seed)
{
    // The smoothing factors of the pitch drift apply per frame, all others per sample.
    const float MaxPitchDrift = .03f;
    const float PitchDriftSmoothing = .2f;
    const float BreathSmoothing = .35f;
    const float GainSmoothing = .002f;
    const float ClosedBreath = .6f;
    const float AddedOpenBreath = .4f;
    const float HissVolume = .2f;
    const double HissBandwidth = 1500;

    readonly double consonantScale = speaker.ConsonantScale;
    readonly Resonance[] formants = new Resonance[5];
    readonly VocalCords vocalCords = new(speaker);
    SeededRandom random = new(seed);
    Resonance hissFilter;
    float breath;
    float pitchDrift;
    float tremoloPhase;
    float phaseStep;
    float targetGain;
    float gain = 1;

    /// <summary>Shapes the mouth and sets the pitch for the samples of a frame.</summary>
    /// <param name="time">Time since the start of the phrase, in seconds.</param>
    public void StartFrame(in VoiceFrame frame, double time)
    {
        TuneFormants(frame);
        if (frame.HissPitch > 0) hissFilter.Tune(frame.HissPitch, HissBandwidth);
        pitchDrift += PitchDriftSmoothing * ((random.Next() - .5f) * MaxPitchDrift - pitchDrift);
        phaseStep = (float)(frame.Pitch * (1 + pitchDrift + GetVibrato(time)) / Audio.SampleRate);
        targetGain = GetGain(frame.Pitch);
    }

    /// <summary>Returns the next sample. The volumes change gradually to those of the next frame.</summary>
    /// <param name="t">Progress within the frame, from 0 to 1.</param>
    public float NextSample(in VoiceFrame frame, in VoiceFrame next, float t)
    {
        float voiceLevel = Interpolate(frame.Voice, next.Voice, t);
        float breathLevel = Interpolate(frame.Breath, next.Breath, t);
        float voice = vocalCords.Advance(phaseStep);
        float noise = random.NextSigned();
        breath += BreathSmoothing * (noise - breath);
        // The breath noise is louder while the vocal cords are open.
        float breathModulation = ClosedBreath + AddedOpenBreath * voiceLevel * (vocalCords.AreOpen ? 1 : 0);
        float sample = voiceLevel * voice + breathLevel * breath * breathModulation;
        for (int i = 0; i < formants.Length; i++) sample = formants[i].Process(sample);
        gain += GainSmoothing * (targetGain - gain);
        sample = ApplyTremolo(sample * gain);
        return frame.Hiss > 0 ? sample + (float)frame.Hiss * hissFilter.Process(noise) * HissVolume : sample;
    }

    static float Interpolate(double from, double to, float t) => (float)from + t * (float)(to - from);

    float ApplyTremolo(float sample)
    {
        if (speaker.Tremolo.Depth <= 0) return sample;
        tremoloPhase += (float)speaker.Tremolo.Rate / Audio.SampleRate;
        return sample * (1 - (float)speaker.Tremolo.Depth * (.5f + .5f * MathF.Cos(MathF.Tau * tremoloPhase)));
    }

    // Returns the relative pitch change of the vibrato at a time, in seconds.
    double GetVibrato(double time)
    {
        const double Semitone = .0595;
        const double Frequency = 5.3;
        return speaker.Vibrato * Semitone * Math.Sin(Math.Tau * Frequency * time);
    }

    /// <summary>Sets three formants for a frame, and two higher formants that only depend on the size of the mouth.</summary>
    void TuneFormants(in VoiceFrame frame)
    {
        const double FourthFrequency = 3500;
        const double FourthBandwidth = 300;
        const double FifthFrequency = 4600;
        const double FifthBandwidth = 500;
        const double MaxFrequency = 9000;
        TuneVowelFormant(ref formants[0], frame.Formants.First, minBandwidth: 50, bandwidthRatio: .11);
        TuneVowelFormant(ref formants[1], frame.Formants.Second, minBandwidth: 60, bandwidthRatio: .06);
        TuneVowelFormant(ref formants[2], frame.Formants.Third, minBandwidth: 80, bandwidthRatio: .06);
        formants[3].Tune(FourthFrequency * consonantScale, FourthBandwidth * consonantScale);
        formants[4].Tune(Math.Min(MaxFrequency, FifthFrequency * consonantScale), FifthBandwidth * consonantScale);
    }

    // Tunes a formant whose bandwidth increases with its frequency.
    static void TuneVowelFormant(ref Resonance formant, double frequency, double minBandwidth, double bandwidthRatio) =>
        formant.Tune(frequency, minBandwidth + bandwidthRatio * frequency);

    /// <summary>
    /// Returns a volume factor that makes all vowels about equally loud. Otherwise, an open "a" would be far louder than an "i" or "u".
    /// </summary>
    float GetGain(double pitch)
    {
        const int VowelFormantCount = 3;
        const int HarmonicCount = 6;
        const double MinPower = .05;
        const double Exponent = -.35;
        double power = 0;
        for (int harmonic = 1; harmonic <= HarmonicCount; harmonic++)
        {
            double amplitude = 1.0 / harmonic;
            for (int i = 0; i < VowelFormantCount; i++) amplitude *= formants[i].Gain(harmonic * pitch);
            power += amplitude * amplitude;
        }
        return (float)Math.Pow(power + MinPower, Exponent);
    }
}
