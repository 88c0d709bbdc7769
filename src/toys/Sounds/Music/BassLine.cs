namespace Toybox.Toys.Sounds;

/// <summary>Generates the bass line under a chord of an accompaniment.</summary>
sealed class BassLine(Chord chord, ChordSpan span)
{
    /// <summary>MIDI note number of the lowest possible root note.</summary>
    public const int LowestKey = 52;

    const int HighestFifth = 62;

    readonly int root = chord.GetBassKey(LowestKey);

    /// <summary>
    /// Returns a bass line in a rhythm that fits the time signature. The root alternates with the fifth of the chord, except in bars with
    /// three beats, which only have the root.
    /// </summary>
    public IEnumerable<Note> PlayRoots() => span.BeatsPerBar switch
    {
        2 => Play("r.f.", length: .9),
        3 => Play("r.....", length: 2.6),
        _ => Play("r...f...", length: 1.8),
    };

    /// <summary>Returns a bass line for the chord in the given rhythm.</summary>
    /// <param name="rhythm">Pattern of bass notes: "r" is the root of the chord, "f" the nearest fifth, and "o" the octave above the
    /// root.</param>
    public IEnumerable<Note> Play(string rhythm, double length)
    {
        int fifth = root + chord.Tones[2];
        int nearestFifth = fifth > HighestFifth ? fifth - 12 : fifth;
        double noteLength = Math.Min(span.Beats, length);
        return span.ReadRhythm(rhythm, firstStroke: 'r').Select(stroke => stroke.Symbol switch
        {
            'o' => new Note(stroke.Beat, noteLength, root + 12, Loudness: .7),
            // The first note of a chord is always its root.
            'f' when stroke.Beat != span.Start => new Note(stroke.Beat, noteLength, nearestFifth),
            _ => new Note(stroke.Beat, noteLength, root),
        });
    }
}
