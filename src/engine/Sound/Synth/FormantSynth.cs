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

    /// <summary>Duration of the sound <c>h</c>, which is a breath without voice, in seconds.</summary>
    const double BreathSeconds = .05;

    /// <summary>
    /// Multiplier for the formants of consonants, which are defined for a male voice. Smaller mouths have higher formants.
    /// </summary>
    readonly double consonantScale = speaker.FormantScale * Math.Pow(1.17, speaker.Age);

    readonly List<VoiceFrame> frames = [];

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

    VoiceFrame CreateFrame(Syllable syllable, int letterIndex)
    {
        char letter = syllable.Sounds[letterIndex];
        // During a breath or pause, the mouth already has the shape of the next vowel (coarticulation).
        char vowel = syllable.Sounds.Skip(letterIndex).FirstOrDefault(Vowel.IsVowel, NeutralVowel);
        var frame = Consonant.TryFind(letter, out var consonant) ? FrameOf(consonant) : FrameOf(letter, vowel);
        frame.Voice *= syllable.Loudness;
        frame.Breath *= syllable.Loudness;
        return frame;
    }

    VoiceFrame FrameOf(Consonant consonant) => new()
    {
        Formants = consonant.Formants * consonantScale,
        Voice = consonant.Voice,
        Breath = consonant.Breath,
        Hiss = consonant.Hiss,
        HissPitch = consonant.HissPitch,
    };

    /// <summary>Returns the synthesis parameters for a vowel, a breath or a pause.</summary>
    /// <param name="letter">Vowel, <c>h</c> for a breath, or <c>.</c> for a pause.</param>
    /// <param name="vowel">Vowel that determines the formants. During a breath or a pause, this is the next vowel.</param>
    VoiceFrame FrameOf(char letter, char vowel) => new()
    {
        Formants = Vowel.GetFormants(vowel, speaker.Age) * speaker.FormantScale,
        Voice = letter is Breath or Pause ? 0 : 1,
        Breath = letter switch
        {
            Breath => .45,
            Pause => 0,
            _ => speaker.Breathiness,
        },
    };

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
        var start = frames[from].Formants;
        var end = frames[to].Formants;
        for (int i = from; i < to; i++)
        {
            double t = (double)(i - from) / (to - from);
            frames[i] = frames[i] with { Formants = Formants.Lerp(start, end, t) };
        }
    }

    /// <summary>
    /// Smooths the frames with moving averages, because a mouth cannot change its shape instantly. The window is 35 ms for formants and
    /// pitch, and 15 ms for the volumes.
    /// </summary>
    VoiceFrame[] SmoothFrames()
    {
        const int FormantWindow = 7;
        const int VolumeWindow = 3;
        var smoothed = new VoiceFrame[frames.Count];
        for (int i = 0; i < smoothed.Length; i++)
        {
            VoiceFrame sum = default;
            for (int offset = -3; offset <= 3; offset++)
            {
                var neighbour = frames[Math.Clamp(i + offset, 0, frames.Count - 1)];
                sum.Formants += neighbour.Formants / FormantWindow;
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

    Audio Synthesise(VoiceFrame[] track)
    {
        var output = new float[track.Length * FrameLength];
        var generator = new VoiceGenerator(speaker, consonantScale, seed: (uint)(speaker.Pitch * 7 + track.Length));
        for (int f = 0; f < track.Length; f++)
        {
            var next = track[Math.Min(f + 1, track.Length - 1)];
            generator.StartFrame(track[f], time: (double)f * FrameLength / Audio.SampleRate);
            for (int i = 0; i < FrameLength; i++)
                output[f * FrameLength + i] = generator.NextSample(track[f], next, (float)i / FrameLength);
        }
        return new Audio(output).HighPass(Math.Max(60, speaker.Pitch * .5)).LowPass(7500) * Curve.FadeInOut(.004, .03);
    }
}
