using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a tune in an endless loop. Notes of the last bar ring on into the first, so the loop has no seam. All parts share one position, so
/// they stay in sync when one is muted and unmuted.
/// </summary>
sealed class TunePlayer(Tune tune, float[] volumes) : ITunePlayer
{
    /// <summary>
    /// Fraction of the way that a volume moves toward its target in each frame. The change takes about a quarter of a second.
    /// </summary>
    const float VolumeSmoothing = .0003f;

    /// <summary>Number of frames that are mixed with one step of the volumes.</summary>
    const int BlockLength = 1024;

    /// <summary>Longest time that a note can ring, in frames.</summary>
    const int MaxNoteLength = 5 * Audio.Rate;

    readonly float[] targetVolumes = [.. volumes];
    readonly (Audio Audio, int Done, int Part, float Left, float Right)[] ringingNotes = new (Audio, int, int, float, float)[256];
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

    /// <summary>Renders interleaved stereo samples.</summary>
    /// <param name="from">Position in the tune, in frames.</param>
    /// <param name="mayWait">Whether to wait for notes that are not generated yet. Otherwise they are left out.</param>
    public void Read(int from, Span<float> stereo, bool mayWait)
    {
        if (from != position) Seek(from, mayWait);
        stereo.Clear();
        int frames = stereo.Length / 2;
        int done = 0;
        while (done < frames)
        {
            while (nextNote < tune.Notes.Length && tune.Notes[nextNote].At <= position)
            {
                StartNote(nextNote, 0, mayWait);
                nextNote++;
            }
            int nextStart = nextNote < tune.Notes.Length ? tune.Notes[nextNote].At : tune.Length;
            int end = Math.Min(nextStart, position + Math.Min(BlockLength, frames - done));
            Mix(stereo.Slice(2 * done, 2 * (end - position)));
            done += end - position;
            position = end;
            if (position == tune.Length)
            {
                position = 0;
                nextNote = 0;
            }
        }
    }

    /// <summary>Moves to another position, and continues the notes that still ring there.</summary>
    void Seek(int to, bool mayWait)
    {
        position = to;
        nextNote = 0;
        ringingCount = 0;
        for (; nextNote < tune.Notes.Length && tune.Notes[nextNote].At < to; nextNote++)
            if (tune.Notes[nextNote].At > to - MaxNoteLength) StartNote(nextNote, to - tune.Notes[nextNote].At, mayWait);
    }

    /// <param name="done">Number of frames of the note that lie in the past.</param>
    void StartNote(int index, int done, bool mayWait)
    {
        var (_, part, audio, left, right) = tune.Notes[index];
        if (!mayWait && !audio.IsCompletedSuccessfully || ringingCount == ringingNotes.Length) return;
        if (done >= audio.Result.Samples.Length) return;
        ringingNotes[ringingCount] = (audio.Result, done, part, left, right);
        ringingCount++;
    }

    void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        for (int n = ringingCount - 1; n >= 0; n--)
        {
            var (sound, done, part, left, right) = ringingNotes[n];
            float volume = volumes[part];
            float step = (targetVolumes[part] - volume) * VolumeSmoothing;
            if (volume > 1e-5f || targetVolumes[part] > 0)
            {
                var samples = sound.Samples.AsSpan(done, Math.Min(frames, sound.Samples.Length - done));
                for (int i = 0; i < samples.Length; i++)
                {
                    float sample = samples[i] * volume;
                    stereo[2 * i] += sample * left;
                    stereo[2 * i + 1] += sample * right;
                    volume += step;
                }
            }
            if (done + frames < sound.Samples.Length) ringingNotes[n].Done = done + frames;
            else
            {
                // The last note takes the place of the one that has ended.
                ringingCount--;
                ringingNotes[n] = ringingNotes[ringingCount];
            }
        }
        for (int part = 0; part < volumes.Length; part++) volumes[part] += (targetVolumes[part] - volumes[part]) * VolumeSmoothing * frames;
    }
}
