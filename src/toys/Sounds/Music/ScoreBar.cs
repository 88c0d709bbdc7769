using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Bar of a score, with its start and length in beats. Parses the notes of the bar and appends them to a part.</summary>
readonly record struct ScoreBar(double Start, double Beats)
{
    const int MiddleC = 60;

    public void AppendNotes(Part part, string text)
    {
        foreach (var symbol in ParseSymbols(text))
        {
            // At the start of a bar, the hold symbol extends the last note of the previous bar.
            if (symbol.IsHold) part.ExtendLastNote(symbol.Beats);
            else foreach (string name in symbol.Text.Split('+')) part.Notes.Add(CreateNote(part, name, symbol));
        }
    }

    public void AppendChords(Part part, string style, string text)
    {
        foreach (var (start, beats, chord) in ParseSymbols(text))
            part.Notes.AddRange(Accompaniment.CreateNotes(style, Chord.Parse(chord), new(start, beats, BeatsPerBar: Beats)));
    }

    IEnumerable<ScoreSymbol> ParseSymbols(string text) => ScoreSymbol.ParseBar(text, Start, Beats).Where(static symbol => !symbol.IsRest);

    Note CreateNote(Part part, string name, ScoreSymbol symbol)
    {
        int key = part.Instrument.IsPercussion ? DrumKit.ParseDrum(name) : ParseKey(name);
        return new(symbol.Start, symbol.Beats, key, GetAccent(symbol.Start));
    }

    /// <summary>
    /// Returns the relative loudness of a note by its position in the bar. The first beat is accented, and off-beat notes are soft.
    /// </summary>
    double GetAccent(double start)
    {
        double barPosition = start % Beats;
        if (barPosition == 0) return 1;
        return barPosition % 1 == 0 ? .9 : .78;
    }

    // Returns the MIDI note number for the name of a note, such as "f#'".
    static int ParseKey(string note)
    {
        int octave = note.Count(character => character == '\'') - note.Count(character => character == ',');
        return MiddleC + Pitch.ParseNote(note.TrimEnd('\'', ',')) + 12 * octave;
    }
}
