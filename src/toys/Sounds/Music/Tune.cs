using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Playable tune that is generated from a score. Identical notes share their audio. The constructor only waits for the first seconds of the
/// tune, while the other notes are generated in the background.
/// </summary>
public sealed class Tune : ITune
{
    /// <summary>Duration of the first section, which must be generated before the tune can start, in seconds.</summary>
    const double PreloadSeconds = 4;

    /// <summary>Initial volume of each part.</summary>
    readonly float[] volumes;

    public Tune(Score score)
    {
        SampleCount = Audio.ToSampleCount(score.Seconds);
        Parts = [.. score.Parts.Select(part => part.Name)];
        volumes = [.. score.Parts.Select(_ => 1f)];
        Notes = ScheduleNotes(score);
        Task.WaitAll([.. Notes.TakeWhile(note => note.At < PreloadSeconds * Audio.SampleRate).Select(note => note.Audio)]);
    }

    Tune(Tune whole, float[] volumes) => (SampleCount, Parts, Notes, this.volumes) = (whole.SampleCount, whole.Parts, whole.Notes, volumes);

    public int SampleCount { get; }

    public IReadOnlyList<string> Parts { get; }

    /// <summary>Notes in chronological order, with their start in frames and their volume in each stereo channel.</summary>
    internal (int At, int Part, Task<Audio> Audio, float Left, float Right)[] Notes { get; }

    /// <summary>Returns a copy of the tune in which only some parts are initially audible.</summary>
    /// <param name="plays">Returns whether a part is audible. The argument is the index of the part.</param>
    public Tune WithParts(Func<int, bool> plays) => new(this, [.. Parts.Select((_, part) => plays(part) ? 1f : 0)]);

    public ITunePlayer Open() => new TunePlayer(this, [.. volumes]);

    /// <summary>
    /// Renders the whole tune as a seamless loop of interleaved stereo samples. The tune is rendered twice and the first pass is discarded,
    /// so that notes that ring beyond the end are audible at the start.
    /// </summary>
    /// <param name="part">Name of the only part to render, or null for all parts.</param>
    public float[] Render(string? part = null)
    {
        float[] partVolumes = [.. volumes.Select((volume, i) => part is null || Parts[i] == part ? volume : 0)];
        var player = new TunePlayer(this, partVolumes);
        var samples = new float[2 * SampleCount];
        player.Read(0, samples, mayWait: true);
        player.Read(0, samples, mayWait: true);
        return samples;
    }

    static (int, int, Task<Audio>, float, float)[] ScheduleNotes(Score score)
    {
        var random = new SeededRandom(1);
        var plannedNotes =
            new List<(double Start, int Part, (string Instrument, int Key, int Length) Audio, double Loudness, double Pan)>();
        for (int part = 0; part < score.Parts.Count; part++)
        {
            var player = score.Parts[part];
            // Place the first part and the bass in the centre. The other parts alternate between left and right.
            double pan = part == 0 || player.Instrument.Name == "bass" ? 0 : (part % 2 == 0 ? 1 : -1) * .3;
            foreach (var note in player.Notes)
            {
                double seconds = ToSeconds(score, note.Start + note.Beats) - ToSeconds(score, note.Start);
                // For a human feel, notes are up to 10 milliseconds late and vary slightly in loudness.
                double start = ToSeconds(score, note.Start) + random.Range(0, .01);
                // Round the length up to 1/20 second, so that notes of similar length share their audio.
                int length = player.Instrument.IsHeld ? (int)Math.Ceiling(Math.Max(.1, seconds) * 20) : 0;
                double loudness = player.Loudness * note.Loudness * random.Range(.88, 1);
                plannedNotes.Add((start, part, (player.Instrument.Name, note.Key, length), loudness, pan));
            }
        }
        var sounds = new Dictionary<(string, int, int), Task<Audio>>();
        var notes = new List<(int, int, Task<Audio>, float, float)>();
        int tuneLength = Audio.ToSampleCount(score.Seconds);
        foreach (var (start, part, sound, loudness, pan) in plannedNotes.OrderBy(note => note.Start))
        {
            if (!sounds.ContainsKey(sound))
                sounds[sound] = BackgroundWork.Run(() => Instrument.Find(sound.Instrument).CreateNote(sound.Key, sound.Length / 20.0));
            float volume = (float)(.32 * loudness);
            float left = volume * (float)(1 - Math.Max(0, pan));
            float right = volume * (float)(1 + Math.Min(0, pan));
            notes.Add((Math.Min((int)(start * Audio.SampleRate), tuneLength - 1), part, sounds[sound], left, right));
        }
        return [.. notes];
    }

    /// <summary>Converts beats to seconds. Swing delays the second half of each beat.</summary>
    static double ToSeconds(Score score, double beats)
    {
        double whole = Math.Floor(beats + 1e-6);
        double part = beats - whole;
        double half = .5 + .5 * score.Swing;
        return (whole + (part < .5 ? part * 2 * half : half + (part - .5) * 2 * (1 - half))) * 60 / score.Tempo;
    }
}
