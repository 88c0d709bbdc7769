namespace Toybox.Synth;

/// <summary>Formant synthesiser that generates the audio samples of a voice from a sequence of <see cref="VoiceFrame"/>s.</summary>
sealed class VoiceGenerator
{
    const float GainSmoothing = .002f;
    const float HissVolume = .2f;
    const double HissBandwidth = 1500;

    readonly SpeechVoice speaker;
    readonly SeededRandom random;
    readonly PitchVariation pitchVariation;
    readonly VocalCords vocalCords;
    readonly FormantFilter mouth;
    Resonance hissFilter;
    float breath;
    float tremoloPhase;
    float phaseStep;
    float targetGain;
    float gain = 1;

    public VoiceGenerator(SpeechVoice speaker, uint seed)
    {
        this.speaker = speaker;
        random = new(seed);
        pitchVariation = new(speaker.Vibrato, random);
        vocalCords = new(speaker);
        mouth = new(speaker.ConsonantScale);
    }

    /// <summary>Sets the mouth shape and the pitch for the samples of a frame.</summary>
    /// <param name="time">Time since the start of the phrase, in seconds.</param>
    public void StartFrame(in VoiceFrame frame, double time)
    {
        mouth.Tune(frame.Formants);
        if (frame.HissPitch > 0) hissFilter.Tune(frame.HissPitch, HissBandwidth);
        phaseStep = (float)(frame.Pitch * pitchVariation.Advance(time) / Audio.SampleRate);
        targetGain = mouth.GetVolumeCorrection(frame.Pitch);
    }

    /// <summary>Generates the next sample. Blends the volumes gradually into those of the next frame.</summary>
    /// <param name="t">Progress within the frame, from 0 to 1.</param>
    public float NextSample(in VoiceFrame frame, in VoiceFrame next, float t)
    {
        float voiceLevel = Interpolate(frame.Voice, next.Voice, t);
        float breathLevel = Interpolate(frame.Breath, next.Breath, t);
        float noise = random.NextSigned();
        float voice = vocalCords.Advance(phaseStep);
        float source = voiceLevel * voice + NextBreath(breathLevel, voiceLevel, noise);
        gain += GainSmoothing * (targetGain - gain);
        float sample = ApplyTremolo(mouth.Process(source) * gain);
        return frame.Hiss > 0 ? sample + (float)frame.Hiss * hissFilter.Process(noise) * HissVolume : sample;
    }

    static float Interpolate(double from, double to, float t) => (float)from + t * (float)(to - from);

    // The breath noise is louder while the vocal cords are open.
    float NextBreath(float level, float voiceLevel, float noise)
    {
        const float Smoothing = .35f;
        const float ClosedVolume = .6f;
        const float AddedOpenVolume = .4f;
        breath += Smoothing * (noise - breath);
        float modulation = ClosedVolume + AddedOpenVolume * voiceLevel * (vocalCords.AreOpen ? 1 : 0);
        return level * breath * modulation;
    }

    float ApplyTremolo(float sample)
    {
        if (speaker.Tremolo.Depth <= 0) return sample;
        tremoloPhase += (float)speaker.Tremolo.Rate / Audio.SampleRate;
        return sample * (1 - (float)speaker.Tremolo.Depth * (.5f + .5f * MathF.Cos(MathF.Tau * tremoloPhase)));
    }
}
