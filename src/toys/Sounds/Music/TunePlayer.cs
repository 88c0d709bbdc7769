using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a tune in a seamless, endless loop, in which the last notes continue to ring at the start. All parts share one position, so that
/// they stay in sync when a part is muted and unmuted.
/// </summary>
sealed class TunePlayer(Tune tune, float[] volumes) : ITunePlayer
{
    /// <summary>Fraction by which a volume approaches its target in each frame. A change takes about a quarter of a second.</summary>
    const float VolumeSmoothing = .0003f;

    /// <summary>Maximum number of frames that are mixed before the volumes are updated.</summary>
    const int BlockLength = 1024;

    /// <summary>Maximum length of a note, in frames.</summary>
    const int MaxNoteLength = 5 * Audio.SampleRate;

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
    /// <param name="mayWait">Whether to wait for notes that have not been generated yet. Otherwise, they are skipped.</param>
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
            int nextStart = nextNote < tune.Notes.Length ? tune.Notes[nextNote].At : tune.SampleCount;
            int end = Math.Min(nextStart, position + Math.Min(BlockLength, frames - done));
            Mix(stereo.Slice(2 * done, 2 * (end - position)));
            done += end - position;
            position = end;
            if (position == tune.SampleCount)
            {
                position = 0;
                nextNote = 0;
            }
        }
    }

    /// <summary>Moves to another position, where notes that started earlier continue to ring.</summary>
    void Seek(int to, bool mayWait)
    {
        position = to;
        nextNote = 0;
        ringingCount = 0;
        for (; nextNote < tune.Notes.Length && tune.Notes[nextNote].At < to; nextNote++)
            if (tune.Notes[nextNote].At > to - MaxNoteLength) StartNote(nextNote, to - tune.Notes[nextNote].At, mayWait);
    }

    /// <summary>Starts a note, unless its audio is not available yet.</summary>
    /// <param name="done">Number of frames to skip at the start of the note.</param>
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
                // Replace the note that has ended with the last one in the list.
                ringingCount--;
                ringingNotes[n] = ringingNotes[ringingCount];
            }
        }
        for (int part = 0; part < volumes.Length; part++) volumes[part] += (targetVolumes[part] - volumes[part]) * VolumeSmoothing * frames;
    }
}
