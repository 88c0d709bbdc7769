using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Playable tune that is generated from a score. Identical notes share their audio. The constructor only waits for the first seconds of the
/// tune, while the other notes are generated in the background.
/// </summary>
public sealed class Tune : ITune
{
    /// <summary>Duration of the tune's first section, which must be generated before the tune can start, in seconds.</summary>
    const double PreloadSeconds = 4;

    const double NoteVolume = .32;

    /// <summary>Distance of the parts at the sides from the centre of the stereo image, from 0 to 1.</summary>
    const double PanWidth = .3;

    /// <summary>Maximum delay of a note, in seconds. For a human feel, notes are slightly late and vary in loudness.</summary>
    const double MaxDelaySeconds = .01;

    /// <summary>Initial volume of each part of the tune.</summary>
    readonly float[] volumes;

    public Tune(Score score)
    {
        SampleCount = Audio.ToSampleCount(score.Seconds);
        Parts = [.. score.Parts.Select(part => part.Name)];
        volumes = [.. score.Parts.Select(_ => 1f)];
        Notes = ScheduleNotes(score);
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
        for (int pass = 0; pass < 2; pass++) player.Read(0, samples, canBlock: true);
        return samples;
    }

    /// <summary>Starts to generate the notes of a score in the background, and returns them in chronological order.</summary>
    static ScheduledNote[] ScheduleNotes(Score score)
    {
        var recordings = new Dictionary<NoteSound, Task<Audio>>();
        int lastFrame = Audio.ToSampleCount(score.Seconds) - 1;
        return [.. PlanNotes(score).OrderBy(note => note.Start).Select(Schedule)];

        ScheduledNote Schedule(PlannedNote note)
        {
            if (!recordings.TryGetValue(note.Sound, out var audio))
            {
                audio = BackgroundWork.Run(note.Sound.Generate);
                recordings[note.Sound] = audio;
            }
            int start = Math.Min((int)(note.Start * Audio.SampleRate), lastFrame);
            float volume = (float)(NoteVolume * note.Loudness);
            float left = volume * (float)(1 - Math.Max(0, note.Pan));
            float right = volume * (float)(1 + Math.Min(0, note.Pan));
            return new(start, note.Part, audio, left, right);
        }
    }

    static List<PlannedNote> PlanNotes(Score score)
    {
        var random = new SeededRandom(1);
        var notes = new List<PlannedNote>();
        foreach (var (index, part) in score.Parts.Index())
        {
            double pan = GetPan(index, part.Instrument);
            foreach (var note in part.Notes)
            {
                double exactStart = ToSeconds(score, note.Start);
                double seconds = ToSeconds(score, note.Start + note.Beats) - exactStart;
                double playedStart = exactStart + random.Range(0, MaxDelaySeconds);
                double loudness = part.Loudness * note.Loudness * random.Range(.88, 1);
                notes.Add(new(playedStart, index, NoteSound.Create(part.Instrument, note.Key, seconds), loudness, pan));
            }
        }
        return notes;
    }

    /// <summary>
    /// Returns the stereo position of a part of the tune, from -1 for left to 1 for right. The first part and the bass are in the centre,
    /// and the other parts alternate between left and right.
    /// </summary>
    static double GetPan(int part, Instrument instrument)
    {
        if (part == 0 || instrument.Name == "bass") return 0;
        return (part % 2 == 0 ? 1 : -1) * PanWidth;
    }

    /// <summary>Converts a position in the score from beats to seconds. Swing delays the second half of each beat.</summary>
    static double ToSeconds(Score score, double beats)
    {
        double wholeBeats = Math.Floor(beats + 1e-6);
        double fraction = beats - wholeBeats;
        // The second half of the beat starts at this fraction of it.
        double offbeat = .5 + .5 * score.Swing;
        double swungFraction = fraction < .5 ? fraction * 2 * offbeat : offbeat + (fraction - .5) * 2 * (1 - offbeat);
        return (wholeBeats + swungFraction) * 60 / score.Tempo;
    }

    /// <summary>Note of a tune with its audio, which is generated in the background.</summary>
    /// <param name="Start">Start of the note, in frames.</param>
    /// <param name="Left">Volume in the left stereo channel.</param>
    /// <param name="Right">Volume in the right stereo channel.</param>
    internal readonly record struct ScheduledNote(int Start, int Part, Task<Audio> Audio, float Left, float Right);

    /// <summary>Note of a tune whose audio has not been requested yet. Its start is in seconds.</summary>
    readonly record struct PlannedNote(double Start, int Part, NoteSound Sound, double Loudness, double Pan);

    /// <summary>Identifies the audio of a note. Identical notes share their audio.</summary>
    /// <param name="Length">Length in twentieths of a second, or 0 for an instrument whose notes fade out naturally.</param>
    readonly record struct NoteSound(string Instrument, int Key, int Length)
    {
        const double LengthsPerSecond = 20;

        /// <summary>
        /// Creates the identifier for the audio of a note. Rounds the length up, so that notes of similar length share their audio.
        /// </summary>
        public static NoteSound Create(Instrument instrument, int key, double seconds)
        {
            int length = instrument.IsHeld ? (int)Math.Ceiling(Math.Max(.1, seconds) * LengthsPerSecond) : 0;
            return new(instrument.Name, key, length);
        }

        public Audio Generate() => Sounds.Instrument.Find(Instrument).CreateNote(Key, Length / LengthsPerSecond);
    }
}
