using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Recorded notes of an instrument. They are in a single file, one after another, with a list of their MIDI note numbers. The file is
/// loaded when a tune first needs it, and released once all notes of the tune have been generated.
/// </summary>
public sealed class RecordedNotes
{
    static readonly Dictionary<string, WeakReference<RecordedNotes>> cache = [];

    // The sound file is loaded outside the lock, so that several instruments can be loaded at the same time.
    readonly Lazy<RecordedSound> file;

    RecordedNotes(string instrument) => file = new(() => new($"Instruments.{instrument}"));

    /// <summary>Returns the recorded notes of an instrument. Thread-safe.</summary>
    public static RecordedNotes ForInstrument(string instrument)
    {
        lock (cache)
        {
            if (cache.TryGetValue(instrument, out var reference) && reference.TryGetTarget(out var notes)) return notes;
            notes = new(instrument);
            cache[instrument] = new(notes);
            return notes;
        }
    }

    /// <summary>Returns the recorded note with the given index, at its original pitch.</summary>
    public Audio this[int index] => file.Value.GetPart(index, file.Value.Keys.Length);

    /// <summary>Generates a note of any pitch by changing the playback speed of the nearest recorded note.</summary>
    /// <param name="maxSeconds">Maximum length in seconds. Longer notes are faded out.</param>
    /// <param name="key">MIDI note number.</param>
    public Audio CreateNote(int key, double maxSeconds = double.MaxValue)
    {
        int[] keys = file.Value.Keys;
        int nearest = Enumerable.Range(0, keys.Length).MinBy(i => Math.Abs(keys[i] - key));
        var note = file.Value.GetPart(nearest, keys.Length, Math.Pow(2, (key - keys[nearest]) / 12.0));
        double length = Math.Min(note.Seconds, maxSeconds);
        return note.CutTo(length) * Curve.FadeInOut(0, Math.Min(.12, length / 3));
    }
}
