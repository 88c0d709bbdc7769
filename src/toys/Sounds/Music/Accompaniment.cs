using Toybox.Synth;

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

    // There are three eighth notes in each beat of a jig, because it is in compound time.
    static readonly Dictionary<string, Func<Accompaniment, IEnumerable<Note>>> styles = new()
    {
        ["strum"] = chord => chord.Strum(),
        ["pluck"] = chord => chord.Pluck(),
        ["roll"] = chord => chord.Roll(),
        ["stabs"] = chord => chord.PlayChords(chord.isPhraseEnd ? ".x.x.x.." : ".x.x.x.x", length: .3),
        ["hold"] = chord => chord.PlayChord(chord.start, chord.beats),
        ["waltz"] = chord => chord.PlayChords("..x.x.", length: .6),
        ["jig"] = chord => chord.PlayChords("..x", length: .3, notesPerBeat: 3),
        ["roots"] = chord => chord.PlayRoots(),
        ["octaves"] = chord => chord.PlayOctaves(),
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

    // Returns the notes of a strummed chord. "D" is a down-stroke. "U" is a lighter up-stroke that only plays the two highest strings.
    IEnumerable<Note> Strum()
    {
        return PlayPattern(isPhraseEnd ? "D...D.DU" : "D.DU.UDU", PlayStroke, firstNote: 'D');

        IEnumerable<Note> PlayStroke(double beat, char stroke)
        {
            bool isDownStroke = stroke == 'D';
            double accent = beat % beatsPerBar == 0 ? 1 : .85;
            double loudness = (isDownStroke ? 1 : .6) * accent;
            var strings = isDownStroke ? keys : keys.Reverse().Take(2);
            return strings.Select((key, i) => new Note(beat + .025 * i, .5, key, loudness));
        }
    }

    IEnumerable<Note> Pluck() =>
        PlayPattern(isPhraseEnd ? "01210121" : "01212121", (beat, digit) => [new(beat, 1, keys[digit - '0'], digit == '0' ? 1 : .75)]);

    // Returns the notes of an arpeggio from the lowest string to the highest and back.
    IEnumerable<Note> Roll()
    {
        int[] strings = [root - 12, fifth - 12, .. keys[..3]];
        return PlayPattern(isPhraseEnd ? "01234.3." : "01234321", (beat, digit) =>
            [new(beat, 2, strings[digit - '0'], digit == '0' ? 1 : .7)]);
    }

    IEnumerable<Note> PlayRoots()
    {
        string pattern = beatsPerBar switch { 3 => "r.....", 2 => "r.f.", _ => "r...f..." };
        double length = Math.Min(beats, beatsPerBar == 3 ? 2.6 : .45 * beatsPerBar);
        int lowFifth = fifth > 62 ? fifth - 12 : fifth;
        return PlayPattern(pattern, PlayNote, firstNote: 'r');

        IEnumerable<Note> PlayNote(double beat, char letter)
        {
            bool isRoot = letter == 'r' || beat == start;
            return [new(beat, length, isRoot ? root : lowFifth)];
        }
    }

    IEnumerable<Note> PlayOctaves()
    {
        return PlayPattern("r.oR.ror", PlayNote, firstNote: 'r');

        IEnumerable<Note> PlayNote(double beat, char letter) =>
            letter == 'o' ? [new(beat, .42, root + 12, Loudness: .7)] : [new(beat, .42, root, Loudness: 1)];
    }

    IEnumerable<Note> PlayChords(string pattern, double length, int notesPerBeat = 2) =>
        PlayPattern(pattern, (beat, _) => PlayChord(beat, length), notesPerBeat: notesPerBeat);

    IEnumerable<Note> PlayChord(double beat, double length) => keys.Select(key => new Note(beat, length, key));

    /// <summary>Returns the notes of a rhythm, which is repeated until the end of the chord.</summary>
    /// <param name="play">Returns the notes for a character of the pattern. The first argument is the start in beats.</param>
    /// <param name="firstNote">Character that replaces a rest at the start, because a new chord must be audible at once.</param>
    /// <param name="pattern">One character for each note or rest. A dot is a rest, and the meaning of other characters is up to <paramref
    /// name="play"/>.</param>
    /// <param name="notesPerBeat">Number of characters in the pattern for each beat.</param>
    IEnumerable<Note> PlayPattern(string pattern, Func<double, char, IEnumerable<Note>> play, char firstNote = Rest, int notesPerBeat = 2)
    {
        double barPosition = start % beatsPerBar;
        for (double offset = 0; offset < beats - .01; offset += 1.0 / notesPerBeat)
        {
            int index = (int)Math.Round((barPosition + offset) * notesPerBeat) % pattern.Length;
            char character = pattern[index];
            if (character == Rest && offset == 0) character = firstNote;
            if (character == Rest) continue;
            foreach (var note in play(start + offset, character)) yield return note;
        }
    }
}
