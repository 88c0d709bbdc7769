using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a tune in a seamless, endless loop, in which the last notes continue to ring at the start. All parts share one position, so that
/// they stay in sync when a part is muted and unmuted.
/// </summary>
sealed class TunePlayer(Tune tune, float[] volumes) : ITunePlayer
{
    /// <summary>
    /// Fraction of the remaining difference by which the volume of a part approaches its target in each audio frame. A change takes about a
    /// quarter of a second.
    /// </summary>
    const float VolumeSmoothing = .0003f;

    /// <summary>Maximum number of frames that are mixed before the volumes are updated.</summary>
    const int BlockLength = 1024;

    /// <summary>Maximum length of a note, in frames.</summary>
    const int MaxNoteLength = 5 * Audio.SampleRate;

    /// <summary>Note of the tune that is currently audible.</summary>
    /// <param name="FramesPlayed">Number of frames that have already been mixed.</param>
    record struct RingingNote(Audio Audio, int FramesPlayed, int Part, float Left, float Right);

    readonly float[] targetVolumes = [.. volumes];
    readonly RingingNote[] ringingNotes = new RingingNote[256];
    int ringingCount;
    int position;
    int nextNote;

    public void SetPartVolume(string part, float volume, bool atOnce = false)
    {
        for (int i = 0; i < targetVolumes.Length; i++)
        {
            if (tune.Parts[i] != part) continue;
            targetVolumes[i] = volume;
            if (atOnce) volumes[i] = volume;
        }
    }

    /// <summary>Renders the tune as interleaved stereo samples.</summary>
    /// <param name="from">Position in the tune, in frames.</param>
    /// <param name="canBlock">Whether to wait for notes that have not been generated yet. If not, they are skipped.</param>
    public void Read(int from, Span<float> stereo, bool canBlock)
    {
        if (from != position) Seek(from, canBlock);
        stereo.Clear();
        int frames = stereo.Length / 2;
        int framesRead = 0;
        while (framesRead < frames)
        {
            StartDueNotes(canBlock);
            int end = Math.Min(NextNoteStart, position + Math.Min(BlockLength, frames - framesRead));
            Mix(stereo.Slice(2 * framesRead, 2 * (end - position)));
            framesRead += end - position;
            position = end;
            if (position == tune.SampleCount)
            {
                position = 0;
                nextNote = 0;
            }
        }
    }

    // Position of the next note, or the end of the tune if there is none.
    int NextNoteStart => nextNote < tune.Notes.Length ? tune.Notes[nextNote].Start : tune.SampleCount;

    void StartDueNotes(bool canBlock)
    {
        while (nextNote < tune.Notes.Length && tune.Notes[nextNote].Start <= position)
        {
            StartNote(nextNote, skippedFrames: 0, canBlock);
            nextNote++;
        }
    }

    /// <summary>Moves to another position in the tune, where notes that started earlier continue to ring.</summary>
    /// <param name="canBlock">Whether to wait for notes that have not been generated yet. If not, they are skipped.</param>
    void Seek(int target, bool canBlock)
    {
        position = target;
        nextNote = 0;
        ringingCount = 0;
        while (nextNote < tune.Notes.Length && tune.Notes[nextNote].Start < target)
        {
            int skippedFrames = target - tune.Notes[nextNote].Start;
            if (skippedFrames < MaxNoteLength) StartNote(nextNote, skippedFrames, canBlock);
            nextNote++;
        }
    }

    /// <summary>Starts a note of the tune.</summary>
    /// <param name="skippedFrames">Number of frames to skip at the start of the note.</param>
    /// <param name="canBlock">Whether to wait for the note's audio if it has not been generated yet. If not, the note is skipped.</param>
    void StartNote(int index, int skippedFrames, bool canBlock)
    {
        var note = tune.Notes[index];
        if (!canBlock && !note.Audio.IsCompletedSuccessfully) return;
        if (ringingCount == ringingNotes.Length) return;
        var audio = note.Audio.Result;
        if (skippedFrames >= audio.Samples.Length) return;
        ringingNotes[ringingCount] = new(audio, skippedFrames, note.Part, note.Left, note.Right);
        ringingCount++;
    }

    void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        for (int n = ringingCount - 1; n >= 0; n--)
        {
            MixNote(ringingNotes[n], stereo);
            ringingNotes[n].FramesPlayed += frames;
            if (ringingNotes[n].FramesPlayed < ringingNotes[n].Audio.Samples.Length) continue;
            // Replace the note that has ended with the last one in the list.
            ringingCount--;
            ringingNotes[n] = ringingNotes[ringingCount];
        }
        for (int part = 0; part < volumes.Length; part++)
            volumes[part] += (targetVolumes[part] - volumes[part]) * VolumeSmoothing * frames;
    }

    void MixNote(in RingingNote note, Span<float> stereo)
    {
        float volume = volumes[note.Part];
        float targetVolume = targetVolumes[note.Part];
        if (volume <= 1e-5f && targetVolume <= 0) return;
        float volumeStep = (targetVolume - volume) * VolumeSmoothing;
        var remaining = note.Audio.Samples.AsSpan(note.FramesPlayed);
        int frames = Math.Min(stereo.Length / 2, remaining.Length);
        for (int i = 0; i < frames; i++)
        {
            float sample = remaining[i] * volume;
            stereo[2 * i] += sample * note.Left;
            stereo[2 * i + 1] += sample * note.Right;
            volume += volumeStep;
        }
    }
}
