namespace Toybox.Toys.Sounds;

/// <summary>
/// Generates an accompaniment from the chords of a score, for parts without written notes. Rhythms are patterns with one character for each
/// eighth note. Every fourth bar has fewer notes, because the melody ends a phrase there.
/// </summary>
sealed class Accompaniment
{
    const char Rest = '.';

    // MIDI note numbers at which the octaves of the chords and of the bass start.
    const int LowestChordKey = 55, LowestBassKey = 52;

    static readonly Dictionary<string, Func<Accompaniment, IEnumerable<Note>>> styles = new()
    {
        ["strum"] = static chord => chord.Strum(),
        ["pluck"] = static chord => chord.Pluck(),
        ["roll"] = static chord => chord.Roll(),
        ["stabs"] = static chord => chord.Stab(chord.isPhraseEnd ? ".x.x.x.." : ".x.x.x.x", length: .3),
        ["hold"] = static chord => chord.Play(chord.start, chord.beats),
        ["waltz"] = static chord => chord.Stab("..x.x.", length: .6),
        // There are three eighth notes in each beat of a jig, because it is in compound time.
        ["jig"] = static chord => chord.Stab("..x", length: .3, eighthsPerBeat: 3),
        ["roots"] = static chord => chord.PlayRoots(),
        ["octaves"] = static chord => chord.PlayBass("r.or.ror", length: .42),
    };

    readonly double start;
    readonly double beats;
    readonly double beatsPerBar;
    readonly bool isPhraseEnd;

    /// <summary>MIDI note numbers of the chord, from the lowest to the highest.</summary>
    readonly int[] keys;

    /// <summary>MIDI note number of the chord's root in the bass.</summary>
    readonly int root;

    /// <summary>MIDI note number of the fifth above the chord's root in the bass.</summary>
    readonly int fifth;

    Accompaniment(Chord chord, double start, double beats, double beatsPerBar)
    {
        this.start = start;
        this.beats = beats;
        this.beatsPerBar = beatsPerBar;
        isPhraseEnd = (int)(start / beatsPerBar) % 4 == 3;
        keys = chord.GetKeys(LowestChordKey);
        root = chord.GetBassKey(LowestBassKey);
        fifth = root + chord.Tones[2];
    }

    /// <summary>Creates the notes of an accompaniment for a single chord.</summary>
    /// <param name="style">Name of the accompaniment's style, such as "strum" or "waltz".</param>
    /// <param name="start">Start of the chord, in beats.</param>
    /// <param name="beats">Length of the chord, in beats.</param>
    public static IEnumerable<Note> CreateNotes(string style, Chord chord, double start, double beats, double beatsPerBar)
    {
        if (styles.TryGetValue(style, out var play)) return play(new(chord, start, beats, beatsPerBar));
        throw new FormatException($"No way to play chords is called '{style}'. There are: {string.Join(", ", styles.Keys)}.");
    }

    // Returns the notes of the whole chord, played at the same time.
    IEnumerable<Note> Play(double beat, double length) => keys.Select(key => new Note(beat, length, key));

    // Returns short chords (stabs) in the given rhythm.
    IEnumerable<Note> Stab(string rhythm, double length, int eighthsPerBeat = 2) =>
        ReadRhythm(rhythm, eighthsPerBeat: eighthsPerBeat).SelectMany(stroke => Play(stroke.Beat, length));

    IEnumerable<Note> Strum() => ReadRhythm(isPhraseEnd ? "D...D.DU" : "D.DU.UDU", firstStroke: 'D')
        .SelectMany(stroke => stroke.Symbol == 'D' ? StrumDown(stroke.Beat) : StrumUp(stroke.Beat));

    IEnumerable<Note> StrumDown(double beat) => Strum(beat, keys, loudness: 1);

    // Returns the notes of an up-stroke, which is quieter and only sounds the two highest strings.
    IEnumerable<Note> StrumUp(double beat) => Strum(beat, keys.Reverse().Take(2), loudness: .6);

    IEnumerable<Note> Strum(double beat, IEnumerable<int> strings, double loudness)
    {
        const double StringDelay = .025;
        double accent = beat % beatsPerBar == 0 ? 1 : .85;
        return strings.Select((key, i) => new Note(beat + StringDelay * i, .5, key, loudness * accent));
    }

    IEnumerable<Note> Pluck() => PluckStrings(isPhraseEnd ? "01210121" : "01212121", keys, length: 1, upperLoudness: .75);

    // Returns the notes of an arpeggio from the lowest string to the highest and back.
    IEnumerable<Note> Roll() =>
        PluckStrings(isPhraseEnd ? "01234.3." : "01234321", [root - 12, fifth - 12, .. keys[..3]], length: 2, upperLoudness: .7);

    /// <summary>Returns the notes of a fingerpicking pattern, which are plucked on single strings.</summary>
    /// <param name="rhythm">Rhythm in which each digit is the index of a string, starting with the lowest.</param>
    /// <param name="upperLoudness">Loudness of all notes that are not on the lowest string, from 0 to 1.</param>
    IEnumerable<Note> PluckStrings(string rhythm, int[] strings, double length, double upperLoudness) =>
        ReadRhythm(rhythm).Select(stroke =>
        {
            int index = stroke.Symbol - '0';
            return new Note(stroke.Beat, length, strings[index], index == 0 ? 1 : upperLoudness);
        });

    IEnumerable<Note> PlayRoots() => beatsPerBar switch
    {
        2 => PlayBass("r.f.", length: .9),
        3 => PlayBass("r.....", length: 2.6),
        _ => PlayBass("r...f...", length: 1.8),
    };

    /// <summary>Returns the notes of a bass line for the chord.</summary>
    /// <param name="rhythm">Rhythm of bass notes: "r" is the root of the chord, "f" the nearest fifth, and "o" the octave above the
    /// root.</param>
    IEnumerable<Note> PlayBass(string rhythm, double length)
    {
        const int HighestFifth = 62;
        int nearestFifth = fifth > HighestFifth ? fifth - 12 : fifth;
        double noteLength = Math.Min(beats, length);
        return ReadRhythm(rhythm, firstStroke: 'r').Select(stroke => stroke.Symbol switch
        {
            'o' => new Note(stroke.Beat, noteLength, root + 12, Loudness: .7),
            // The first note of a chord is always its root.
            'f' when stroke.Beat != start => new Note(stroke.Beat, noteLength, nearestFifth),
            _ => new Note(stroke.Beat, noteLength, root),
        });
    }

    /// <summary>
    /// Returns the symbols of a rhythm pattern with their positions in beats. The pattern repeats until the end of the chord.
    /// </summary>
    /// <param name="rhythm">Pattern for a whole bar. A dot is a rest. The caller interprets all other symbols.</param>
    /// <param name="firstStroke">Symbol that is used if the pattern has a rest at the start of the chord, so that a new chord is heard
    /// immediately.</param>
    IEnumerable<(double Beat, char Symbol)> ReadRhythm(string rhythm, char firstStroke = Rest, int eighthsPerBeat = 2)
    {
        double barPosition = start % beatsPerBar;
        for (double offset = 0; offset < beats - .01; offset += 1.0 / eighthsPerBeat)
        {
            int index = (int)Math.Round((barPosition + offset) * eighthsPerBeat) % rhythm.Length;
            char symbol = rhythm[index];
            if (symbol == Rest && offset == 0) symbol = firstStroke;
            if (symbol != Rest) yield return (start + offset, symbol);
        }
    }
}
