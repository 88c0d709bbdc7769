namespace Toybox.Toys.Sounds;

/// <summary>
/// Mixes the notes of a tune that are currently playing, without allocating memory. Each part of the tune has its own volume.
/// </summary>
/// <param name="volumes">Initial volume of each part.</param>
sealed class NoteMixer(float[] volumes)
{
    const int MaxNoteCount = 256;

    readonly PartVolume[] partVolumes = [.. volumes.Select(static volume => new PartVolume { Current = volume, Target = volume })];
    readonly RingingNote[] notes = new RingingNote[MaxNoteCount];
    int noteCount;

    /// <summary>Fades the volume of a part to a new value.</summary>
    /// <param name="part">Index of the part.</param>
    /// <param name="isImmediate">Whether to change the volume immediately, without a fade.</param>
    public void SetVolume(int part, float volume, bool isImmediate)
    {
        partVolumes[part].Target = volume;
        if (isImmediate) partVolumes[part].Current = volume;
    }

    /// <summary>
    /// Starts playing a note. Blocks while the note's audio is still being generated. Has no effect if the maximum number of notes is
    /// already playing.
    /// </summary>
    /// <param name="skippedFrames">Number of audio frames to skip at the start of the note.</param>
    public void Add(in ScheduledNote note, int skippedFrames)
    {
        if (noteCount == MaxNoteCount || skippedFrames >= note.Audio.Result.Samples.Length) return;
        notes[noteCount] = new(note, skippedFrames);
        noteCount++;
    }

    /// <summary>Stops all notes immediately.</summary>
    public void Clear() => noteCount = 0;

    /// <summary>Mixes the next audio frames of all notes into a buffer, on top of its contents.</summary>
    /// <param name="stereo">Buffer of interleaved stereo samples.</param>
    public void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        for (int i = noteCount - 1; i >= 0; i--)
        {
            MixNote(notes[i], stereo);
            notes[i].FramesPlayed += frames;
            if (notes[i].HasEnded) RemoveAt(i);
        }
        foreach (ref var volume in partVolumes.AsSpan()) volume.Current += volume.ChangePerFrame * frames;
    }

    void RemoveAt(int index)
    {
        noteCount--;
        notes[index] = notes[noteCount];
    }

    void MixNote(in RingingNote ringingNote, Span<float> stereo)
    {
        var note = ringingNote.Note;
        var partVolume = partVolumes[note.Part];
        if (partVolume.IsSilent) return;
        float volume = partVolume.Current;
        float volumeStep = partVolume.ChangePerFrame;
        var remaining = ringingNote.Samples.AsSpan(ringingNote.FramesPlayed);
        int frames = Math.Min(stereo.Length / 2, remaining.Length);
        for (int i = 0; i < frames; i++)
        {
            float sample = remaining[i] * volume;
            stereo[2 * i] += sample * note.Left;
            stereo[2 * i + 1] += sample * note.Right;
            volume += volumeStep;
        }
    }

    /// <summary>Note that is currently playing.</summary>
    /// <param name="FramesPlayed">Number of audio frames that have already been played.</param>
    record struct RingingNote(ScheduledNote Note, int FramesPlayed)
    {
        public readonly float[] Samples => Note.Audio.Result.Samples;
        public readonly bool HasEnded => FramesPlayed >= Samples.Length;
    }

    /// <summary>Volume of one part of a tune. Changes fade smoothly.</summary>
    struct PartVolume
    {
        /// <summary>
        /// Smoothing factor: the fraction of the remaining change that is made in each audio frame. A fade takes about a quarter of a
        /// second.
        /// </summary>
        const float Smoothing = .0003f;

        public float Current;
        public float Target;

        public readonly bool IsSilent => Current <= 1e-5f && Target <= 0;
        public readonly float ChangePerFrame => (Target - Current) * Smoothing;
    }
}
