using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Some notes of an instrument, recorded one after the other into one file that names their keys. It is read when a tune first needs it,
/// and
/// forgotten when all notes of that tune are made.
/// </summary>
public sealed class RecordedNotes
{
    static readonly Dictionary<string, WeakReference<RecordedNotes>> open = [];

    readonly Audio[] notes;
    readonly int[] keys;

    RecordedNotes(string instrument)
    {
        var file = Recorded.Open($"Instruments.{instrument}");
        keys = [.. file.Tag("KEYS").Split(' ').Select(int.Parse)];
        int length = file.Sound.Samples.Length / keys.Length;
        notes = [.. keys.Select((_, i) => new Audio(file.Sound.Samples[(i * length)..((i + 1) * length)]))];
    }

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

    /// <summary>The nearest note, played a little faster or slower until it has the pitch of the key.</summary>
    public Audio Play(int key, double seconds)
    {
        int nearest = Enumerable.Range(0, keys.Length).MinBy(i => Math.Abs(keys[i] - key));
        var note = notes[nearest].Faster(Math.Pow(2, (key - keys[nearest]) / 12.0));
        double length = Math.Min(note.Seconds, seconds);
        return new Audio(note.Samples[..Audio.Length(length)]) * Curve.Swell(0, Math.Min(.12, length / 3));
    }

    /// <summary>As it was recorded.</summary>
    public Audio this[int place] => notes[place];
}
