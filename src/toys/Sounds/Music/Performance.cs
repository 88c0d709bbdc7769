using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Performance of a score, with the small irregularities of human players. The parts are spread across the stereo image.
/// </summary>
sealed class Performance(Score score)
{
    const double NoteVolume = .32;

    /// <summary>Maximum delay of a note, in seconds.</summary>
    const double MaxDelaySeconds = .01;

    /// <summary>Distance of the parts at the sides from the centre of the stereo image, from 0 to 1.</summary>
    const double PanWidth = .3;

    readonly SeededRandom random = new(1);
    readonly Dictionary<NoteSound, Task<Audio>> recordings = [];

    /// <summary>Starts to generate the notes of the score in the background, and returns them in chronological order.</summary>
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

    IEnumerable<PlayedNote> PlayParts()
    {
        foreach (var (index, part) in score.Parts.Index())
        {
            double pan = GetPan(index, part.Instrument);
            foreach (var note in part.Notes)
            {
                double start = score.ToSeconds(note.Start);
                double seconds = score.ToSeconds(note.Start + note.Beats) - start;
                double delay = random.Range(0, MaxDelaySeconds);
                double loudness = part.Loudness * note.Loudness * random.Range(.88, 1);
                yield return new(start + delay, index, NoteSound.Create(part.Instrument, note.Key, seconds), loudness, pan);
            }
        }
    }

    /// <summary>
    /// Returns the stereo position of a part of the tune, from -1 for left to 1 for right. The first part and the bass are in the centre,
    /// and the other parts alternate between left and right.
    /// </summary>
    static double GetPan(int part, Instrument instrument)
    {
        if (part == 0 || instrument.Name == "bass") return 0;
        return part % 2 == 0 ? PanWidth : -PanWidth;
    }

    // Generates a sound in the background. Identical notes share their audio.
    Task<Audio> Record(NoteSound sound)
    {
        if (recordings.TryGetValue(sound, out var recording)) return recording;
        recording = BackgroundWork.Run(sound.Generate);
        recordings.Add(sound, recording);
        return recording;
    }

    /// <summary>Note as it is played.</summary>
    /// <param name="Start">Start of the note, in seconds.</param>
    /// <param name="Part">Index of the part that plays the note.</param>
    /// <param name="Pan">Stereo position, from -1 for left to 1 for right.</param>
    readonly record struct PlayedNote(double Start, int Part, NoteSound Sound, double Loudness, double Pan);

    /// <summary>Identifies the audio of a note.</summary>
    /// <param name="Seconds">Length of the note, or 0 for an instrument whose notes fade out naturally.</param>
    readonly record struct NoteSound(Instrument Instrument, int Key, double Seconds)
    {
        /// <summary>Creates the identifier for the audio of a note. Notes of similar length have the same one.</summary>
        public static NoteSound Create(Instrument instrument, int key, double seconds) =>
            new(instrument, key, instrument.IsHeld ? RoundUp(Math.Max(.1, seconds)) : 0);

        public Audio Generate() => Instrument.CreateNote(Key, Seconds);

        // Rounds a length up to a twentieth of a second.
        static double RoundUp(double seconds) => Math.Ceiling(seconds * 20) / 20;
    }
}
