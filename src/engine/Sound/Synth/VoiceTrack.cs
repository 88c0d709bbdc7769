namespace Toybox.Synth;

/// <summary>Speech synthesis frames of a phrase: mouth shape, pitch and volumes over time.</summary>
sealed class VoiceTrack(SpeechVoice speaker)
{
    public const int FramesPerSecond = 200;

    readonly Mouth mouth = new(speaker);
    readonly List<VoiceFrame> frames = [];

    /// <summary>Adds a syllable.</summary>
    /// <param name="pitches">Melody: pitches at equal intervals, in semitones above the pitch of the voice.</param>
    public void Add(Syllable syllable, double[] pitches)
    {
        syllable = syllable with { Seconds = syllable.Seconds / speaker.Pace };
        int firstFrame = frames.Count;
        double[] soundSeconds = SpeechTiming.GetSoundSeconds(syllable);
        int? previousVowelMiddle = null;
        for (int i = 0; i < syllable.Sounds.Length; i++)
        {
            int middle = AddSound(mouth.CreateFrame(syllable, i), soundSeconds[i]);
            // Consecutive vowels blend into each other, from the middle of one to the middle of the next.
            int? vowelMiddle = Vowel.IsVowel(syllable.Sounds[i]) ? middle : null;
            if (previousVowelMiddle is { } from && vowelMiddle is { } to) BlendFormants(from, to);
            previousVowelMiddle = vowelMiddle;
        }
        SetPitches(firstFrame, pitches);
    }

    /// <summary>Adds a short silence for the voice to fade out.</summary>
    public void AddSilence()
    {
        const int SilentFrames = 8;
        var silence = frames[^1] with { Voice = 0, Breath = 0, Hiss = 0 };
        frames.AddRange(Enumerable.Repeat(silence, SilentFrames));
    }

    /// <summary>Returns the frames, smoothed with moving averages because a mouth cannot change its shape instantly.</summary>
    public VoiceFrame[] ToSmoothFrames()
    {
        var smoothed = new VoiceFrame[frames.Count];
        for (int i = 0; i < smoothed.Length; i++)
        {
            smoothed[i].HissPitch = frames[i].HissPitch;
            AverageFormants(i, ref smoothed[i]);
            AverageVolumes(i, ref smoothed[i]);
        }
        return smoothed;
    }

    // Adds a sound with a constant shape of the mouth. Returns the index of its middle frame.
    int AddSound(in VoiceFrame frame, double seconds)
    {
        int length = Math.Max(1, (int)Math.Round(seconds * FramesPerSecond));
        frames.AddRange(Enumerable.Repeat(frame, length));
        return frames.Count - (length + 1) / 2;
    }

    // Returns a frame. The first and the last frame are repeated beyond the ends.
    VoiceFrame FrameAt(int index) => frames[Math.Clamp(index, 0, frames.Count - 1)];

    // Averages the formants and the pitch over 35 ms.
    void AverageFormants(int index, ref VoiceFrame average)
    {
        const int Radius = 3;
        const int Window = 2 * Radius + 1;
        for (int i = index - Radius; i <= index + Radius; i++)
        {
            var frame = FrameAt(i);
            average.Formants += frame.Formants / Window;
            average.Pitch += frame.Pitch / Window;
        }
    }

    // Averages the volumes over 15 ms. Before the first frame there is silence, so that an initial vowel has a soft attack.
    void AverageVolumes(int index, ref VoiceFrame average)
    {
        const int Radius = 1;
        const int Window = 2 * Radius + 1;
        for (int i = Math.Max(index - Radius, 0); i <= index + Radius; i++)
        {
            var frame = FrameAt(i);
            average.Voice += frame.Voice / Window;
            average.Breath += frame.Breath / Window;
            average.Hiss += frame.Hiss / Window;
        }
    }

    // Interpolates the formants between two frames.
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

    // Distributes the pitches of a syllable smoothly over all frames from the given one on.
    void SetPitches(int firstFrame, double[] pitches)
    {
        int count = frames.Count - firstFrame;
        for (int i = 0; i < count; i++)
        {
            double position = (double)i / Math.Max(1, count - 1) * (pitches.Length - 1);
            double semitones = InterpolatePitch(pitches, position);
            double pitch = speaker.Pitch * Math.Pow(2, speaker.PitchRange * semitones / Pitch.SemitonesPerOctave);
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
}
