namespace Toybox.Synth;

/// <summary>Note frequencies, in hertz, for sound effects that are in tune with the music.</summary>
public static class Pitch
{
    public const int SemitonesPerOctave = 12;

    /// <summary>Notes of the pentatonic scale, in semitones above C.</summary>
    static readonly int[] pentatonic = [0, 2, 4, 7, 9];

    /// <summary>Converts a MIDI note number to a frequency, in hertz. 60 is middle C, 69 is A at 440 Hz.</summary>
    public static double FromMidiKey(double key)
    {
        const double ConcertPitch = 440;
        const int ConcertPitchKey = 69;
        return ConcertPitch * Math.Pow(2, (key - ConcertPitchKey) / SemitonesPerOctave);
    }

    /// <summary>
    /// Returns the frequency of a note on the pentatonic scale C D E G A, in hertz. Step 0 is the C above middle C. All steps harmonise
    /// with each other and with the app's music, which is in C, F, G or A minor.
    /// </summary>
    public static double FromPentatonicStep(int step) => FromMidiKey(GetPentatonicKey(step));

    /// <summary>Returns the MIDI note number of a note on the pentatonic scale C D E G A. Step 0 is the C above middle C.</summary>
    public static int GetPentatonicKey(int step)
    {
        const int FirstKey = 72;
        int octave = (int)Math.Floor((double)step / pentatonic.Length);
        int stepInOctave = step - pentatonic.Length * octave;
        return FirstKey + SemitonesPerOctave * octave + pentatonic[stepInOctave];
    }

    /// <summary>Parses a note name, such as "c", "f#" or "bb". Returns the number of semitones above C.</summary>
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
