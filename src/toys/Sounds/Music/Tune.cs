using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Playable tune, generated from a score. The constructor blocks until the first seconds are ready, and the rest is generated in the
/// background.
/// </summary>
public sealed class Tune : ITune
{
    /// <summary>Length of the opening of a tune that must be generated before playback can start, in seconds.</summary>
    const double PreloadSeconds = 4;

    /// <summary>Number of audio channels in a rendered tune (stereo).</summary>
    const int ChannelCount = 2;

    /// <summary>Initial volume of each part of the tune.</summary>
    readonly float[] volumes;

    public Tune(Score score)
    {
        SampleCount = Audio.ToSampleCount(score.Seconds);
        Parts = [.. score.Parts.Select(part => part.Name)];
        volumes = [.. score.Parts.Select(_ => 1f)];
        Notes = new Performance(score).ScheduleNotes();
        var firstNotes = Notes.TakeWhile(note => note.Start < PreloadSeconds * Audio.SampleRate);
        Task.WaitAll([.. firstNotes.Select(note => note.Audio)]);
    }

    Tune(Tune original, float[] volumes)
    {
        SampleCount = original.SampleCount;
        Parts = original.Parts;
        Notes = original.Notes;
        this.volumes = volumes;
    }

    public int SampleCount { get; }

    public IReadOnlyList<string> Parts { get; }

    /// <summary>Notes of the tune in chronological order.</summary>
    internal ScheduledNote[] Notes { get; }

    /// <summary>Returns a copy of the tune with only some parts audible at the start.</summary>
    /// <param name="plays">Whether the part with the given index is audible.</param>
    public Tune WithParts(Func<int, bool> plays) => new(this, [.. Parts.Select((_, part) => plays(part) ? 1f : 0)]);

    public ITunePlayer Open() => new TunePlayer(this, volumes);

    /// <summary>Renders the whole tune to interleaved stereo samples that loop seamlessly.</summary>
    /// <param name="part">Name of the only part to render, or null for all parts.</param>
    public float[] Render(string? part = null)
    {
        float[] partVolumes = [.. volumes.Select((volume, i) => part is null || Parts[i] == part ? volume : 0)];
        var player = new TunePlayer(this, partVolumes);
        var samples = new float[ChannelCount * SampleCount];
        // The first pass is overwritten. It is only needed so that notes which ring beyond the end of the tune are audible at the start of
        // the loop.
        PlayThrough();
        PlayThrough();
        return samples;

        void PlayThrough() => player.Read(startFrame: 0, samples, canBlock: true);
    }
}
