namespace Toybox.Synth;

/// <summary>
/// Formant synthesiser for voices. As in a real voice, pulses from the vocal cords and breath noise pass through the resonances of the
/// mouth, whose shape changes from letter to letter.
/// </summary>
sealed class FormantSynth(SpeechVoice speaker)
{
    /// <summary>Number of frames per second. The shape of the mouth is calculated once per frame.</summary>
    const int FramesPerSecond = 200;

    /// <summary>Length of a frame, in samples.</summary>
    const int FrameLength = Audio.SampleRate / FramesPerSecond;

    // Letters for sounds that are neither vowels nor consonants, and the vowel whose mouth shape they have if no vowel follows.
    const char Breath = 'h';
    const char Pause = '.';
    const char NeutralVowel = '@';

    /// <summary>Duration of a breath, in seconds.</summary>
    const double BreathSeconds = .05;

    /// <summary>
    /// Multiplier for the formants of consonants, which are defined for a male voice. Smaller mouths have higher formants.
    /// </summary>
    readonly double consonantScale = speaker.FormantScale * Math.Pow(1.17, speaker.Age);

    readonly List<Frame> frames = [];

    /// <summary>
    /// Frame of a synthetic voice, which is its state at one moment: formants and pitch in hertz, and the volumes of voice, breath and
    /// hiss.
    /// </summary>
    struct Frame
    {
        public double FirstFormant;
        public double SecondFormant;
        public double ThirdFormant;
        public double Pitch;
        public double Voice;
        public double Breath;
        public double Hiss;
        public double HissPitch;
    }

    /// <summary>Synthesises a phrase.</summary>
    /// <param name="pitches">Melody for each syllable, in semitones. Null uses the pitches of the syllables.</param>
    public Audio Say(Syllable[] syllables, double[]? pitches = null)
    {
        const int SilentFrames = 8;
        foreach (var syllable in syllables) Add(syllable, pitches ?? [syllable.StartPitch, syllable.EndPitch]);
        var silence = frames[^1] with { Voice = 0, Breath = 0, Hiss = 0 };
        for (int i = 0; i < SilentFrames; i++) frames.Add(silence);
        return Synthesise(SmoothFrames());
    }

    void Add(Syllable syllable, double[] pitches)
    {
        syllable = syllable with { Seconds = syllable.Seconds / speaker.Pace };
        int firstFrame = frames.Count;
        double[] soundSeconds = GetSoundSeconds(syllable);
        int? previousVowelMiddle = null;
        for (int i = 0; i < syllable.Sounds.Length; i++)
        {
            char letter = syllable.Sounds[i];
            var frame = CreateFrame(syllable, i);
            int length = Math.Max(1, (int)Math.Round(soundSeconds[i] * FramesPerSecond));
            for (int n = 0; n < length; n++) frames.Add(frame);

            // Consecutive vowels blend into each other, from the middle of one to the middle of the next.
            int? vowelMiddle = Vowel.IsVowel(letter) ? frames.Count - (length + 1) / 2 : null;
            if (previousVowelMiddle is { } from && vowelMiddle is { } to) BlendFormants(from, to);
            previousVowelMiddle = vowelMiddle;
        }
        SetPitches(firstFrame, pitches);
    }

    Frame CreateFrame(Syllable syllable, int letterIndex)
    {
        bool isConsonant = Consonant.TryFind(syllable.Sounds[letterIndex], out var consonant);
        var frame = isConsonant ? FrameOf(consonant) : FrameOfLetter(syllable.Sounds, letterIndex);
        frame.Voice *= syllable.Loudness;
        frame.Breath *= syllable.Loudness;
        return frame;
    }

    /// <summary>
    /// Returns the duration of each phoneme, in seconds. Consonants have fixed durations. Vowels and pauses share the rest.
    /// </summary>
    static double[] GetSoundSeconds(Syllable syllable)
    {
        const double MaxConsonantShare = .5;
        double consonantSeconds = syllable.Sounds.Sum(ConsonantSeconds);
        // In a short syllable, the consonants are shorter too.
        double consonantPace = Math.Min(1, MaxConsonantShare * syllable.Seconds / Math.Max(.001, consonantSeconds));
        int vowelCount = syllable.Sounds.Count(letter => Vowel.IsVowel(letter) || letter == Pause);
        double vowelSeconds = (syllable.Seconds - consonantSeconds * consonantPace) / Math.Max(1, vowelCount);
        return [.. syllable.Sounds.Select(letter => IsConsonant(letter) ? ConsonantSeconds(letter) * consonantPace : vowelSeconds)];

        static bool IsConsonant(char letter) => letter == Breath || Consonant.TryFind(letter, out _);
    }

    static double ConsonantSeconds(char letter)
    {
        if (Consonant.TryFind(letter, out var consonant)) return consonant.Seconds;
        return letter == Breath ? BreathSeconds : 0;
    }

    Frame FrameOf(Consonant consonant) => new()
    {
        FirstFormant = consonant.FirstFormant * consonantScale,
        SecondFormant = consonant.SecondFormant * consonantScale,
        ThirdFormant = consonant.ThirdFormant * consonantScale,
        Voice = consonant.Voice,
        Breath = consonant.Breath,
        Hiss = consonant.Hiss,
        HissPitch = consonant.HissPitch,
    };

    /// <summary>
    /// Returns the formant frame for a vowel, breath or pause. Breaths and pauses already have the mouth shape of the next vowel
    /// (coarticulation).
    /// </summary>
    Frame FrameOfLetter(string sounds, int index)
    {
        char letter = sounds[index];
        char vowel = Vowel.IsVowel(letter) ? letter : sounds.Skip(index).FirstOrDefault(Vowel.IsVowel, NeutralVowel);
        var (first, second, third) = Vowel.GetFormants(vowel, speaker.Age);
        var frame = new Frame
        {
            FirstFormant = first * speaker.FormantScale,
            SecondFormant = second * speaker.FormantScale,
            ThirdFormant = third * speaker.FormantScale,
            Voice = 1,
            Breath = speaker.Breathiness,
        };
        if (letter == Breath)
        {
            frame.Voice = 0;
            frame.Breath = .45;
        }
        if (letter == Pause)
        {
            frame.Voice = 0;
            frame.Breath = 0;
        }
        return frame;
    }

    /// <summary>Distributes a melody smoothly over all frames from the given one on.</summary>
    /// <param name="pitches">Pitches at equal intervals, in semitones above the pitch of the voice.</param>
    void SetPitches(int firstFrame, double[] pitches)
    {
        int count = frames.Count - firstFrame;
        for (int i = 0; i < count; i++)
        {
            double position = (double)i / Math.Max(1, count - 1) * (pitches.Length - 1);
            double semitones = InterpolatePitch(pitches, position);
            double pitch = speaker.Pitch * Math.Pow(2, speaker.PitchRange * semitones / 12);
            frames[firstFrame + i] = frames[firstFrame + i] with { Pitch = pitch };
        }
    }

    static double InterpolatePitch(double[] pitches, double position)
    {
        if (pitches.Length < 2) return pitches[0];
        int index = Math.Min((int)position, pitches.Length - 2);
        double t = position - index;
        return pitches[index] + (pitches[index + 1] - pitches[index]) * t * t * (3 - 2 * t);
    }

    /// <summary>Interpolates the formants between two frames.</summary>
    void BlendFormants(int from, int to)
    {
        Frame start = frames[from];
        Frame end = frames[to];
        for (int i = from; i < to; i++)
        {
            double t = (double)(i - from) / (to - from);
            frames[i] = frames[i] with
            {
                FirstFormant = start.FirstFormant + t * (end.FirstFormant - start.FirstFormant),
                SecondFormant = start.SecondFormant + t * (end.SecondFormant - start.SecondFormant),
                ThirdFormant = start.ThirdFormant + t * (end.ThirdFormant - start.ThirdFormant),
            };
        }
    }

    /// <summary>
    /// Smooths the frames with moving averages, because a mouth cannot change its shape instantly. The window is 35 ms for formants and
    /// pitch, and 15 ms for the volumes.
    /// </summary>
    Frame[] SmoothFrames()
    {
        const int FormantWindow = 7;
        const int VolumeWindow = 3;
        var smoothed = new Frame[frames.Count];
        for (int i = 0; i < smoothed.Length; i++)
        {
            Frame sum = default;
            for (int offset = -3; offset <= 3; offset++)
            {
                var neighbour = frames[Math.Clamp(i + offset, 0, frames.Count - 1)];
                sum.FirstFormant += neighbour.FirstFormant / FormantWindow;
                sum.SecondFormant += neighbour.SecondFormant / FormantWindow;
                sum.ThirdFormant += neighbour.ThirdFormant / FormantWindow;
                sum.Pitch += neighbour.Pitch / FormantWindow;
                bool isAdjacent = Math.Abs(offset) <= 1;
                // Before the first frame there is silence, so that an initial vowel has a soft attack.
                bool isBeforeStart = i + offset < 0;
                if (!isAdjacent || isBeforeStart) continue;
                sum.Voice += neighbour.Voice / VolumeWindow;
                sum.Breath += neighbour.Breath / VolumeWindow;
                sum.Hiss += neighbour.Hiss / VolumeWindow;
            }
            sum.HissPitch = frames[i].HissPitch;
            smoothed[i] = sum;
        }
        return smoothed;
    }

    Audio Synthesise(Frame[] track)
    {
        var output = new float[track.Length * FrameLength];
        var generator = new SampleGenerator(speaker, consonantScale, seed: (uint)(speaker.Pitch * 7 + track.Length));
        for (int f = 0; f < track.Length; f++)
        {
            var next = track[Math.Min(f + 1, track.Length - 1)];
            generator.StartFrame(track[f], time: (double)f * FrameLength / Audio.SampleRate);
            for (int i = 0; i < FrameLength; i++)
                output[f * FrameLength + i] = generator.NextSample(track[f], next, (float)i / FrameLength);
        }
        return new Audio(output).HighPass(Math.Max(60, speaker.Pitch * .5)).LowPass(7500) * Curve.FadeInOut(.004, .03);
    }

    /// <summary>Synthesises the audio samples of a voice from its formant frames.</summary>
    /// <param name="consonantScale">See <see cref="FormantSynth.consonantScale"/>.</param>
    sealed class SampleGenerator(SpeechVoice speaker, double consonantScale, uint seed)
    {
        // The smoothing factors of the pitch drift apply per frame, all others per sample.
        const float MaxPitchDrift = .03f;
        const float PitchDriftSmoothing = .2f;
        const float BreathSmoothing = .35f;
        const float GainSmoothing = .002f;
        const float HissVolume = .2f;
        const double HissBandwidth = 1500;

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
        public void StartFrame(in Frame frame, double time)
        {
            TuneFormants(frame);
            if (frame.HissPitch > 0) hissFilter.Tune(frame.HissPitch, HissBandwidth);
            pitchDrift += PitchDriftSmoothing * ((random.Next() - .5f) * MaxPitchDrift - pitchDrift);
            phaseStep = (float)(frame.Pitch * (1 + pitchDrift + GetVibrato(time)) / Audio.SampleRate);
            targetGain = GetGain(frame.Pitch);
        }

        /// <summary>Returns the next sample. The volumes change gradually to those of the next frame.</summary>
        /// <param name="t">Progress within the frame, from 0 to 1.</param>
        public float NextSample(in Frame frame, in Frame next, float t)
        {
            float voiceLevel = (float)frame.Voice + t * (float)(next.Voice - frame.Voice);
            float breathLevel = (float)frame.Breath + t * (float)(next.Breath - frame.Breath);
            float voice = vocalCords.Advance(phaseStep);
            float noise = random.Next() * 2 - 1;
            breath += BreathSmoothing * (noise - breath);
            // The breath noise is louder while the vocal cords are open.
            float breathModulation = .6f + .4f * voiceLevel * (vocalCords.AreOpen ? 1 : 0);
            float sample = voiceLevel * voice + breathLevel * breath * breathModulation;
            for (int i = 0; i < formants.Length; i++) sample = formants[i].Process(sample);
            gain += GainSmoothing * (targetGain - gain);
            sample = ApplyTremolo(sample * gain);
            return frame.Hiss > 0 ? sample + (float)frame.Hiss * hissFilter.Process(noise) * HissVolume : sample;
        }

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
        void TuneFormants(in Frame frame)
        {
            formants[0].Tune(frame.FirstFormant, 50 + .11 * frame.FirstFormant);
            formants[1].Tune(frame.SecondFormant, 60 + .06 * frame.SecondFormant);
            formants[2].Tune(frame.ThirdFormant, 80 + .06 * frame.ThirdFormant);
            formants[3].Tune(3500 * consonantScale, 300 * consonantScale);
            formants[4].Tune(Math.Min(9000, 4600 * consonantScale), 500 * consonantScale);
        }

        /// <summary>
        /// Returns a volume factor that makes all vowels about equally loud. Otherwise, an open "a" would be far louder than an "i" or "u".
        /// </summary>
        float GetGain(double pitch)
        {
            const int VowelFormantCount = 3;
            double power = 0;
            for (int harmonic = 1; harmonic <= 6; harmonic++)
            {
                double amplitude = 1.0 / harmonic;
                for (int i = 0; i < VowelFormantCount; i++) amplitude *= formants[i].Gain(harmonic * pitch);
                power += amplitude * amplitude;
            }
            return (float)Math.Pow(power + .05, -.35);
        }
    }

    /// <summary>Generates the sound of the vocal cords, before it is shaped by the mouth.</summary>
    sealed class VocalCords(SpeechVoice speaker)
    {
        // Fraction of each cycle during which the vocal cords are open.
        readonly float openFraction = (float)Math.Min(.8, .6 + speaker.Breathiness);
        readonly float smoothing = (float)(1 - Math.Exp(-Math.Tau * speaker.CutoffFrequency / Audio.SampleRate));
        readonly float oddPulseStrength = 1 - (float)speaker.Roughness;
        float phase;
        float pulseStrength = 1;
        float smoothedPulse;
        bool isOddPulse;

        public bool AreOpen => phase < openFraction;

        /// <summary>Advances by one sample and returns it.</summary>
        /// <param name="phaseStep">Phase change per sample.</param>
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
        /// Returns the derivative of the glottal air flow. The vocal cords open slowly, close quickly, and then remain closed.
        /// </summary>
        /// <param name="step">Phase change per sample.</param>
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

    /// <summary>Resonance of the mouth, implemented as a two-pole filter.</summary>
    struct Resonance
    {
        float inputGain;
        float previousGain;
        float beforePreviousGain;
        float previous;
        float beforePrevious;

        /// <summary>Sets the frequency and bandwidth of the resonance, in hertz.</summary>
        public void Tune(double frequency, double bandwidth)
        {
            double radius = Math.Exp(-Math.PI * bandwidth / Audio.SampleRate);
            beforePreviousGain = (float)(-radius * radius);
            previousGain = (float)(2 * radius * Math.Cos(Math.Tau * frequency / Audio.SampleRate));
            inputGain = 1 - previousGain - beforePreviousGain;
        }

        /// <summary>Returns the gain of the filter at a given frequency.</summary>
        public readonly double Gain(double frequency)
        {
            double angle = Math.Tau * frequency / Audio.SampleRate;
            double real = 1 - previousGain * Math.Cos(angle) - beforePreviousGain * Math.Cos(2 * angle);
            double imaginary = previousGain * Math.Sin(angle) + beforePreviousGain * Math.Sin(2 * angle);
            return inputGain / Math.Sqrt(real * real + imaginary * imaginary);
        }

        public float Process(float input)
        {
            float output = inputGain * input + previousGain * previous + beforePreviousGain * beforePrevious;
            beforePrevious = previous;
            previous = output;
            return output;
        }
    }
}
