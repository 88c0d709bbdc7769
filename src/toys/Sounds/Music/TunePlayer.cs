using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Plays a tune round and round without end. Notes of the last bar ring on into the first, so there is no seam, and all parts share one
/// clock, so they stay together however often one is turned down and up again.
/// </summary>
sealed class TunePlayer(Tune tune, float[] volumes) : ITunePlayer
{
    /// <summary>Volumes glide to their new value within about a quarter of a second.</summary>
    const float VolumeSmoothing = .0003f;

    /// <summary>Frames that are mixed with one step of the volumes.</summary>
    const int BlockLength = 1024;

    /// <summary>No note rings longer, in frames.</summary>
    const int MaxNoteLength = 5 * Audio.Rate;

    readonly float[] targetVolumes = [.. volumes];
    readonly (Audio Audio, int Done, int Part, float Left, float Right)[] ringing = new (Audio, int, int, float, float)[256];
    int position;
    int next;
    int count;

    public void SetPartVolume(string part, float volume, bool atOnce = false)
    {
        for (int i = 0; i < targetVolumes.Length; i++)
        {
            if (tune.Parts[i] != part) continue;
            targetVolumes[i] = volume;
            if (atOnce) volumes[i] = volume;
        }
    }

    public void Read(int from, Span<float> stereo, bool mayWait)
    {
        if (from != position) Seek(from, mayWait);
        stereo.Clear();
        for (int done = 0, frames = stereo.Length / 2; done < frames;)
        {
            while (next < tune.Notes.Length && tune.Notes[next].At <= position) StartNote(next++, 0, mayWait);
            int until = Math.Min(next < tune.Notes.Length ? tune.Notes[next].At : tune.Length,
                position + Math.Min(BlockLength, frames - done));
            Mix(stereo.Slice(2 * done, 2 * (until - position)));
            done += until - position;
            position = until;
            if (position == tune.Length)
            {
                position = 0;
                next = 0;
            }
        }
    }

    /// <summary>Goes to another place, where earlier notes are still ringing.</summary>
    void Seek(int to, bool mayWait)
    {
        position = to;
        next = 0;
        count = 0;
        for (; next < tune.Notes.Length && tune.Notes[next].At < to; next++)
            if (tune.Notes[next].At > to - MaxNoteLength) StartNote(next, to - tune.Notes[next].At, mayWait);
    }

    void StartNote(int index, int done, bool mayWait)
    {
        var (_, part, audio, left, right) = tune.Notes[index];
        if (!mayWait && !audio.IsCompletedSuccessfully || count == ringing.Length || done >= audio.Result.Samples.Length) return;
        ringing[count++] = (audio.Result, done, part, left, right);
    }

    void Mix(Span<float> stereo)
    {
        int frames = stereo.Length / 2;
        for (int n = count - 1; n >= 0; n--)
        {
            var (sound, done, part, left, right) = ringing[n];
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
            if (done + frames >= sound.Samples.Length) ringing[n] = ringing[--count];
            else ringing[n].Done = done + frames;
        }
        for (int part = 0; part < volumes.Length; part++) volumes[part] += (targetVolumes[part] - volumes[part]) * VolumeSmoothing * frames;
    }
}
