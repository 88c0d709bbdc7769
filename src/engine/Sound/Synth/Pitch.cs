namespace Toybox.Synth;

/// <summary>Notes and their frequencies. Every tuned effect takes its pitch from here, so that effects and tunes agree.</summary>
public static class Pitch
{
    static readonly int[] pentatonic = [0, 2, 4, 7, 9];

    /// <summary>Key 60 is the middle C, 69 the A of 440 Hz.</summary>
    public static double FromMidiKey(double key) => 440 * Math.Pow(2, (key - 69) / 12);

    /// <summary>
    /// Steps up the scale C D E G A from the C above the middle one. Any of them sound well together, and over every
    /// tune of the app, because all tunes are in C, F, G or A minor.
    /// </summary>
    public static double Step(int step)
    {
        int octave = (int)Math.Floor(step / 5.0);
        return FromMidiKey(72 + 12 * octave + pentatonic[step - 5 * octave]);
    }

    /// <summary>"c", "f#", "bb" as half-tones above C.</summary>
    public static int ParseNote(ReadOnlySpan<char> name)
    {
        int key = char.ToLowerInvariant(name[0]) switch { 'c' => 0, 'd' => 2, 'e' => 4, 'f' => 5, 'g' => 7, 'a' => 9, 'b' => 11, _ =>
            throw new FormatException($"No note is called '{name}'.") };
        foreach (char sign in name[1..]) key += sign switch { '#' => 1, 'b' => -1, _ =>
            throw new FormatException($"No note is called '{name}'.") };
        return key;
    }
}
