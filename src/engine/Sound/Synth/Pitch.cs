namespace Toybox.Synth;

/// <summary>Frequencies of notes, in hertz. Tuned sound effects use them to be in tune with the music.</summary>
public static class Pitch
{
    static readonly int[] pentatonic = [0, 2, 4, 7, 9];

    /// <summary>Returns the frequency of a MIDI key, in hertz. Key 60 is middle C, key 69 is A at 440 Hz.</summary>
    public static double FromMidiKey(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>
    /// Returns the frequency of a step on the pentatonic scale C D E G A, in hertz. Step 0 is the C above middle C. All steps harmonise
    /// with each other and with the app's music, which is in C, F, G or A minor.
    /// </summary>
    public static double FromPentatonicStep(int step)
    {
        int octave = (int)Math.Floor(step / 5.0);
        int stepInOctave = step - 5 * octave;
        return FromMidiKey(72 + 12 * octave + pentatonic[stepInOctave]);
    }

    /// <summary>Returns the number of semitones above C for a note such as "c", "f#" or "bb".</summary>
    public static int ParseNote(ReadOnlySpan<char> name)
    {
        int semitones = char.ToLowerInvariant(name[0]) switch
        {
            'c' => 0,
            'd' => 2,
            'e' => 4,
            'f' => 5,
            'g' => 7,
            'a' => 9,
            'b' => 11,
            _ => throw UnknownNote(name),
        };
        foreach (char sign in name[1..]) semitones += sign switch { '#' => 1, 'b' => -1, _ => throw UnknownNote(name) };
        return semitones;

        static FormatException UnknownNote(ReadOnlySpan<char> name) => new($"No note is called '{name}'.");
    }
}
