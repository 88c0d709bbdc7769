namespace Toybox.Synth;

/// <summary>Sequence of synthesis parameters for a spoken phrase: shape of the mouth, pitch and volumes over time.</summary>
sealed class VoiceTrack(SpeechVoice speaker)
{
    public const int FramesPerSecond = 200;

    readonly Mouth mouth = new(speaker);
    readonly List<VoiceFrame> frames = [];

    /// <summary>Adds a syllable.</summary>
    /// <param name="pitches">Pitches at equal intervals, in semitones above the pitch of the voice.</param>
    public void Add(Syllable syllable, double[] pitches)
    {
        syllable = syllable with { Seconds = syllable.Seconds / speaker.Pace };
        int firstFrame = frames.Count;
        double[] soundSeconds = SpeechTiming.GetSoundSeconds(syllable);
        int? previousVowelMiddle = null;
        for (int i = 0; i < syllable.Sounds.Length; i++)
        {
            var frame = mouth.Shape(syllable, i);
            int length = Math.Max(1, (int)Math.Round(soundSeconds[i] * FramesPerSecond));
            for (int n = 0; n < length; n++) frames.Add(frame);

            // Consecutive vowels blend into each other, from the middle of one to the middle of the next.
            int? vowelMiddle = Vowel.IsVowel(syllable.Sounds[i]) ? frames.Count - (length + 1) / 2 : null;
            if (previousVowelMiddle is { } from && vowelMiddle is { } to) BlendFormants(from, to);
            previousVowelMiddle = vowelMiddle;
        }
        SetPitches(firstFrame, pitches);
    }

    /// <summary>Adds a short silence, in which the voice can fade out.</summary>
    public void AddSilence()
    {
        const int SilentFrames = 8;
        var silence = frames[^1] with { Voice = 0, Breath = 0, Hiss = 0 };
        for (int i = 0; i < SilentFrames; i++) frames.Add(silence);
    }

    /// <summary>
    /// Returns the frames smoothed with moving averages, because a mouth cannot change its shape instantly. The window is 35 ms for
    /// formants and pitch, and 15 ms for the volumes.
    /// </summary>
    public VoiceFrame[] ToSmoothFrames()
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
}
