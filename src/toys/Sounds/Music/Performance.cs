using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Humanised performance of a score: note timing and loudness vary slightly, and the parts are panned across the stereo field.
/// </summary>
sealed class Performance(Score score)
{
    const double NoteVolume = .32;

    /// <summary>Maximum random delay of a note, in seconds.</summary>
    const double MaxDelaySeconds = .01;

    /// <summary>Minimum of the random loudness multiplier for each note. The maximum is 1.</summary>
    const double MinLoudnessFactor = .88;

    /// <summary>Pan of the parts on the left and right, from 0 (centre) to 1 (hard left or right).</summary>
    const double PanWidth = .3;

    readonly SeededRandom random = new(1);
    readonly Dictionary<NoteSound, Task<Audio>> recordings = [];

    /// <summary>Returns the notes of the score in chronological order, and starts generating their audio in the background.</summary>
    public ScheduledNote[] ScheduleNotes()
    {
        int lastFrame = Audio.ToSampleCount(score.Seconds) - 1;
        return [.. PlayParts().OrderBy(note => note.Start).Select(Schedule)];

        ScheduledNote Schedule(PlayedNote note)
        {
            int start = Math.Min((int)(note.Start * Audio.SampleRate), lastFrame);
            float volume = (float)(NoteVolume * note.Loudness);
            float left = volume * (float)(1 - Math.Max(0, note.Pan));
            float right = volume * (float)(1 + Math.Min(0, note.Pan));
            return new(start, note.Part, Record(note.Sound), left, right);
        }
    }

    List<PlayedNote> PlayParts()
    {
        var played = new List<PlayedNote>();
        foreach (var (index, part) in score.Parts.Index())
            foreach (var note in part.Notes) played.Add(Play(note, part, index));
        return played;
    }

    // Plays a note of the score a little late and a little more softly than it is written.
    PlayedNote Play(Note note, Part part, int partIndex)
    {
        double start = score.ToSeconds(note.Start);
        double seconds = score.ToSeconds(note.Start + note.Beats) - start;
        double delay = random.Range(0, MaxDelaySeconds);
        double loudness = part.Loudness * note.Loudness * random.Range(MinLoudnessFactor, 1);
        var sound = NoteSound.Create(part.Instrument, note.Key, seconds);
        return new(start + delay, partIndex, sound, loudness, GetPan(partIndex, part.Instrument));
    }

    /// <summary>
    /// Returns the pan of a part, from -1 (left) to 1 (right). The first part and the bass are in the centre, and the other parts alternate
    /// between left and right.
    /// </summary>
    static double GetPan(int part, Instrument instrument)
    {
        if (part == 0 || instrument.Name == "bass") return 0;
        return part % 2 == 0 ? PanWidth : -PanWidth;
    }

    // Generates the audio of a note in the background, or reuses the audio of an identical note.
    Task<Audio> Record(NoteSound sound)
    {
        if (recordings.TryGetValue(sound, out var recording)) return recording;
        recording = BackgroundWork.Run(sound.Generate);
        recordings.Add(sound, recording);
        return recording;
    }

    /// <summary>Note as performed, with humanised timing and loudness.</summary>
    /// <param name="Start">Start time, in seconds.</param>
    /// <param name="Part">Index of the part that plays the note.</param>
    /// <param name="Pan">Pan, from -1 (left) to 1 (right).</param>
    readonly record struct PlayedNote(double Start, int Part, NoteSound Sound, double Loudness, double Pan);

    /// <summary>Cache key for the audio of a note, so that identical notes share it.</summary>
    /// <param name="Seconds">Length of the note in seconds, or 0 if the instrument's notes fade out by themselves.</param>
    readonly record struct NoteSound(Instrument Instrument, int Key, double Seconds)
    {
        /// <summary>
        /// Creates the cache key for the audio of a note. Rounds the length, so that notes of similar length share their audio.
        /// </summary>
        public static NoteSound Create(Instrument instrument, int key, double seconds) =>
            new(instrument, key, instrument.IsHeld ? RoundUp(Math.Max(.1, seconds)) : 0);

        public Audio Generate() => Instrument.CreateNote(Key, Seconds);

        static double RoundUp(double seconds)
        {
            const double StepsPerSecond = 20;
            return Math.Ceiling(seconds * StepsPerSecond) / StepsPerSecond;
        }
    }
}
