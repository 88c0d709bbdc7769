using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Musical score with the notes of all parts of a tune. For its text format, see <see cref="ScoreParser"/>.</summary>
public sealed class Score
{
    /// <summary>Tempo of the score, in beats per minute.</summary>
    public double Tempo { get; internal set; } = 100;

    public double BeatsPerBar { get; internal set; } = 4;

    /// <summary>
    /// Amount of swing: the delay of the second eighth note of each beat, as a fraction of an eighth note. 0 is a straight rhythm, and .33
    /// is full swing.
    /// </summary>
    public double Swing { get; internal set; }

    public List<Part> Parts { get; } = [];

    /// <summary>Stems of the score: the names of the parts that are played together, by the name of the stem.</summary>
    public Dictionary<string, string[]> Stems { get; } = [];

    /// <summary>Length of the score, in beats.</summary>
    public double TotalBeats { get; internal set; }

    public double Seconds => TotalBeats * 60 / Tempo;

    /// <summary>Parses the text of a musical score.</summary>
    /// <param name="pace">Tempo multiplier. Higher values are faster.</param>
    /// <param name="playsOnce">Whether to play the sections that are listed in the line "once" instead of the line "play", if the score has
    /// such a line.</param>
    public static Score Parse(string text, double pace = 1, bool playsOnce = false)
    {
        bool hasSingleVersion = text.Contains("\nonce ", StringComparison.Ordinal);
        var score = new ScoreParser(playsOnce && hasSingleVersion).Parse(text);
        score.Tempo *= pace;
        return score;
    }

    /// <summary>Converts a position in the score from beats to seconds, taking swing into account.</summary>
    public double ToSeconds(double beats)
    {
        double wholeBeats = Math.Floor(beats + 1e-6);
        double fraction = beats - wholeBeats;
        // Position at which the second half of the beat starts, as a fraction of the beat.
        double offbeat = .5 + .5 * Swing;
        double swungFraction = fraction < .5 ? fraction * 2 * offbeat : offbeat + (fraction - .5) * 2 * (1 - offbeat);
        return (wholeBeats + swungFraction) * 60 / Tempo;
    }

    /// <summary>
    /// Guesses the key of the tune from its accidentals, and returns the tonic in semitones above C. Recognises only C, F and G major. A
    /// minor counts as C major.
    /// </summary>
    public int GuessTonic()
    {
        if (CountNotes("bb") > CountNotes("b")) return Pitch.ParseNote("f");
        return Pitch.ParseNote(CountNotes("f#") > CountNotes("f") ? "g" : "c");
    }

    // Returns the number of occurrences of a note such as "f#", in all octaves.
    int CountNotes(string name)
    {
        int semitone = Pitch.ParseNote(name);
        return Parts.Where(static part => !part.Instrument.IsPercussion)
            .Sum(part => part.Notes.Count(note => note.Key % 12 == semitone));
    }
}
