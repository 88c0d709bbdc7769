namespace Toybox.Synth;

/// <summary>
/// Formant synthesiser for voices. As in real speech, pulses from the vocal cords and breath noise are filtered by the resonances of the
/// mouth, which changes shape with each letter.
/// </summary>
sealed class FormantSynth(SpeechVoice speaker)
{
    /// <summary>Frame length, in samples.</summary>
    const int FrameLength = Audio.SampleRate / VoiceTrack.FramesPerSecond;

    /// <summary>Synthesises a phrase.</summary>
    /// <param name="pitches">Melody sung on every syllable, in semitones above the pitch of the voice. Null for the syllables' own
    /// pitches.</param>
    public Audio Say(Syllable[] syllables, double[]? pitches = null)
    {
        var track = new VoiceTrack(speaker);
        foreach (var syllable in syllables) track.Add(syllable, pitches ?? [syllable.StartPitch, syllable.EndPitch]);
        track.AddSilence();
        return Synthesise(track.ToSmoothFrames());
    }

    Audio Synthesise(VoiceFrame[] frames)
    {
        var output = new float[frames.Length * FrameLength];
        var generator = new VoiceGenerator(speaker, seed: (uint)(speaker.Pitch * 7 + frames.Length));
        for (int f = 0; f < frames.Length; f++)
        {
            var next = frames[Math.Min(f + 1, frames.Length - 1)];
            generator.StartFrame(frames[f], time: (double)f * FrameLength / Audio.SampleRate);
            for (int i = 0; i < FrameLength; i++)
                output[f * FrameLength + i] = generator.NextSample(frames[f], next, (float)i / FrameLength);
        }
        return Finish(new(output));
    }

    // Removes frequencies outside the range of the voice, and clicks at both ends.
    Audio Finish(Audio voice)
    {
        const double MinFrequency = 60;
        const double MinPitchRatio = .5;
        const double MaxFrequency = 7500;
        double lowestFrequency = Math.Max(MinFrequency, speaker.Pitch * MinPitchRatio);
        return voice.HighPass(lowestFrequency).LowPass(MaxFrequency) * Curve.FadeInOut(fadeInSeconds: .004, fadeOutSeconds: .03);
    }
}
