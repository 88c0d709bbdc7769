using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a tune in a seamless loop: the last notes ring on into the next repetition. Muted parts keep running silently, so that they are in
/// sync when they are unmuted.
/// </summary>
/// <param name="volumes">Initial volume of each part.</param>
sealed class TunePlayer(Tune tune, float[] volumes) : ITunePlayer
{
    /// <summary>Maximum number of audio frames to mix between two volume updates.</summary>
    const int MaxBlockLength = 1024;

    /// <summary>Maximum length of a note, in audio frames.</summary>
    const int MaxNoteLength = 5 * Audio.SampleRate;

    readonly NoteMixer mixer = new(volumes);
    int position;

    /// <summary>Index of the next note to start.</summary>
    int nextNote;

    // Start of the next note in audio frames, or the end of the tune if there is none.
    int NextNoteStart => nextNote < tune.Notes.Length ? tune.Notes[nextNote].Start : tune.SampleCount;

    public void SetPartVolume(string part, float volume, bool isImmediate = false)
    {
        for (int i = 0; i < tune.Parts.Count; i++)
            if (tune.Parts[i] == part) mixer.SetVolume(i, volume, isImmediate);
    }

    public void Read(int startFrame, Span<float> stereo, bool canBlock)
    {
        if (startFrame != position) Seek(startFrame);
        stereo.Clear();
        while (stereo.Length >= 2)
        {
            StartDueNotes(canBlock);
            int blockLength = Math.Min(NextNoteStart - position, Math.Min(MaxBlockLength, stereo.Length / 2));
            mixer.Mix(stereo[..(2 * blockLength)]);
            stereo = stereo[(2 * blockLength)..];
            Advance(blockLength);
        }
    }

    void Seek(int target)
    {
        mixer.Clear();
        position = target;
        nextNote = 0;
    }

    void Advance(int frames)
    {
        position += frames;
        if (position < tune.SampleCount) return;
        position = 0;
        nextNote = 0;
    }

    /// <summary>Starts all notes that are due. After a seek, also resumes earlier notes that would still be ringing.</summary>
    /// <param name="canBlock">Whether to wait for notes whose audio is not ready yet. If false, such notes are skipped.</param>
    void StartDueNotes(bool canBlock)
    {
        for (; nextNote < tune.Notes.Length && tune.Notes[nextNote].Start <= position; nextNote++)
        {
            var note = tune.Notes[nextNote];
            int elapsedFrames = position - note.Start;
            if (elapsedFrames < MaxNoteLength && (canBlock || note.Audio.IsCompletedSuccessfully)) mixer.Add(note, elapsedFrames);
        }
    }
}
