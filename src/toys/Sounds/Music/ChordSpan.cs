namespace Toybox.Toys.Sounds;

/// <summary>Start and duration of a chord in an accompaniment, in beats.</summary>
readonly record struct ChordSpan(double Start, double Beats, double BeatsPerBar)
{
    const char Rest = '.';

    /// <summary>Whether the chord is in the last bar of a four-bar phrase.</summary>
    public bool IsPhraseEnd => (int)(Start / BeatsPerBar) % 4 == 3;

    /// <summary>
    /// Returns the symbols of a rhythm pattern, without rests, and their positions in beats. The pattern repeats until the end of the
    /// chord.
    /// </summary>
    /// <param name="rhythm">Pattern for a whole bar. A dot is a rest. The meaning of all other symbols is up to the caller.</param>
    /// <param name="firstStroke">Symbol that replaces a rest at the start of the chord, so that each new chord is heard
    /// immediately.</param>
    public IEnumerable<(double Beat, char Symbol)> ReadRhythm(string rhythm, char firstStroke = Rest, int eighthsPerBeat = 2)
    {
        double barPosition = Start % BeatsPerBar;
        for (double offset = 0; offset < Beats - .01; offset += 1.0 / eighthsPerBeat)
        {
            int index = (int)Math.Round((barPosition + offset) * eighthsPerBeat) % rhythm.Length;
            char symbol = rhythm[index];
            if (symbol == Rest && offset == 0) symbol = firstStroke;
            if (symbol != Rest) yield return (Start + offset, symbol);
        }
    }
}
