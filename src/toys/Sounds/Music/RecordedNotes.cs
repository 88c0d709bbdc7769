using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Some notes of an instrument, recorded one after the other into one file that names their keys. It is read when a tune first needs it,
/// and forgotten when all notes of that tune are made.
/// </summary>
public sealed class RecordedNotes
{
    static readonly Dictionary<string, WeakReference<RecordedNotes>> open = [];

    // Several instruments are read side by side.
    readonly Lazy<RecordedSound> file;

    RecordedNotes(string instrument) => file = new(() => new($"Instruments.{instrument}"));

    public static RecordedNotes Of(string instrument)
    {
        lock (open)
        {
            if (open.TryGetValue(instrument, out var known) && known.TryGetTarget(out var notes)) return notes;
            notes = new(instrument);
            open[instrument] = new(notes);
            return notes;
        }
    }

    /// <summary>As it was recorded.</summary>
    public Audio this[int place] => file.Value.Part(place, file.Value.Keys.Length);

    /// <summary>The nearest note, played a little faster or slower until it has the pitch of the key.</summary>
    public Audio Play(int key, double seconds)
    {
        int[] keys = file.Value.Keys;
        int nearest = Enumerable.Range(0, keys.Length).MinBy(i => Math.Abs(keys[i] - key));
        var note = file.Value.Part(nearest, keys.Length, Math.Pow(2, (key - keys[nearest]) / 12.0));
        double length = Math.Min(note.Seconds, seconds);
        return new Audio(note.Samples[..Audio.Length(length)]) * Curve.Swell(0, Math.Min(.12, length / 3));
    }
}
