using Toybox.Synth;
using System.Globalization;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Musical score that is parsed from text. Each line contains the name of a part and its bars, which are separated by "|". The notes of a
/// bar share its time evenly. "c d e c" are four notes from middle C up. "c'" is an octave higher, and "c," is an octave lower. "-" holds
/// the previous note, "." is a rest, "(d e)" are two notes in the time of one, and "c+e" are played together.
/// </summary>
public sealed class Score
{
    const int MiddleC = 60;

    // Words in place of a note.
    const string Rest = ".";
    const string Hold = "-";

    readonly Dictionary<string, Section> sections = [];

    /// <summary>Section of the score to which the next line of notes belongs. Null before the first section.</summary>
    Section? currentSection;

    /// <summary>Tempo of the score, in beats per minute.</summary>
    public double Tempo { get; private set; } = 100;
    public double BeatsPerBar { get; private set; } = 4;

    /// <summary>
    /// Delay of the second eighth note of each beat, as a fraction of an eighth note: 0 for straight rhythm, .33 for full swing.
    /// </summary>
    public double Swing { get; private set; }
    public List<Part> Parts { get; } = [];

    /// <summary>Length of the score, in beats.</summary>
    public double TotalBeats { get; private set; }
    public double Seconds => TotalBeats * 60 / Tempo;

    /// <summary>Key of the tune, in semitones above C. Only C, F and G major are recognised. A minor is treated as C major.</summary>
    public int Tonic
    {
        get
        {
            const int F = 5;
            const int FSharp = 6;
            const int G = 7;
            const int BFlat = 10;
            const int B = 11;
            if (CountNotes(BFlat) > CountNotes(B)) return F;
            return CountNotes(FSharp) > CountNotes(F) ? G : 0;
        }
    }

    /// <summary>Names of the parts in each stem, by the stem's name. A stem is a selection of parts that is played alone.</summary>
    public Dictionary<string, string[]> Stems { get; } = [];

    sealed class Section
    {
        public Dictionary<string, string[]> Lines { get; } = [];
        public int Bars => Lines.Values.Max(bars => bars.Length);

        /// <summary>
        /// Returns a bar of a part in this section, or null if the section has no such part. If the part has too few bars, they are
        /// repeated.
        /// </summary>
        public string? FindBar(string part, int index) =>
            Lines.TryGetValue(part, out string[]? bars) ? bars[index % bars.Length] : null;
    }

    /// <summary>Parses the text of a musical score.</summary>
    /// <param name="tempoFactor">Multiplier of the tempo. Higher values are faster.</param>
    /// <param name="playsOnce">Whether to play the sections of the line "once" instead of those of the line "play", if the score has such a
    /// line.</param>
    public static Score Parse(string text, double tempoFactor = 1, bool playsOnce = false)
    {
        var score = new Score();
        bool usesOnceLines = playsOnce && text.Contains("\nonce ", StringComparison.Ordinal);
        int lineNumber = 0;
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            lineNumber++;
            if (line == "" || line[0] == '#') continue;
            try
            {
                if (line.Contains('|')) score.ParseBars(line);
                else score.ParseDirective(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), usesOnceLines);
            }
            catch (FormatException error)
            {
                throw new FormatException($"Line {lineNumber}, '{line}': {error.Message}", error);
            }
        }
        score.Tempo *= tempoFactor;
        return score;
    }

    void ParseBars(string line)
    {
        if (currentSection is null) throw new FormatException("notes stand before the first section.");
        string[] columns = line.Split('|', StringSplitOptions.TrimEntries);
        string part = columns[0];
        string[] bars = columns[1..^1];
        // Append the bars to the previous lines of the same part.
        currentSection.Lines[part] = [.. currentSection.Lines.GetValueOrDefault(part, []), .. bars];
    }

    void ParseDirective(string[] words, bool usesOnceLines)
    {
        int minWordCount = words[0] == "part" ? 4 : 2;
        if (words.Length < minWordCount) throw new FormatException($"'{words[0]}' needs {minWordCount - 1} or more words after it.");
        switch (words[0])
        {
            case "tempo":
                Tempo = ParseNumber(words[1]);
                break;
            case "beats":
                BeatsPerBar = ParseNumber(words[1]);
                break;
            case "swing":
                Swing = ParseNumber(words[1]);
                break;
            case "part":
                AddPart(words);
                break;
            case "section":
                currentSection = new();
                sections[words[1]] = currentSection;
                break;
            case "stem":
                Stems[words[1]] = words.Length > 2 ? words[2..] : words[1..];
                break;
            case "play":
                if (!usesOnceLines) AppendSections(words[1..]);
                break;
            case "once":
                if (usesOnceLines) AppendSections(words[1..]);
                break;
            default:
                throw new FormatException($"'{words[0]}' is none of tempo, beats, swing, part, section, stem, play, once.");
        }
    }

    /// <summary>Adds a part to the score from a line such as "part rhythm ukulele .5 strum".</summary>
    void AddPart(string[] words)
    {
        string style = words.Length > 4 ? words[4] : "";
        var instrument = Instrument.Find(words[2]);
        double loudness = ParseNumber(words[3]);
        bool isStemOnly = Parts.Exists(part => part.Name == style);
        Parts.Add(new(words[1], instrument, style, loudness) { IsStemOnly = isStemOnly });
    }

    static double ParseNumber(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Returns how often a note occurs in the score, in any octave. Drums are ignored.</summary>
    int CountNotes(int semitone) => Parts.Where(static part => part.Instrument.Name != "drums")
        .Sum(part => part.Notes.Count(note => note.Key % 12 == semitone));

    /// <summary>
    /// Appends sections to the score. "A" is the whole section "A", and "A-melody-beat" is the same section without the parts "melody" and
    /// "beat".
    /// </summary>
    void AppendSections(string[] names)
    {
        foreach (string name in names)
        {
            string[] words = name.Split('-');
            if (!sections.TryGetValue(words[0], out var section)) throw new FormatException($"No section is called '{words[0]}'.");
            string[] silentParts = words[1..];
            for (int bar = 0; bar < section.Bars; bar++)
            {
                AppendBar(section, bar, silentParts);
                TotalBeats += BeatsPerBar;
            }
        }
    }

    void AppendBar(Section section, int bar, string[] silentParts)
    {
        List<TimedWord> chords = section.FindBar("chords", bar) is { } chordBar ? SplitBar(chordBar, TotalBeats, BeatsPerBar) : [];
        chords.RemoveAll(static chord => chord.Text == Rest);
        foreach (var part in Parts)
        {
            string line = part.IsStemOnly ? part.Style : part.Name;
            if (silentParts.Contains(line)) continue;
            string? writtenNotes = part.Name == "chords" ? null : section.FindBar(line, bar);
            if (writtenNotes is not null) AddNotes(part, writtenNotes);
            else if (part.Style != "" && !part.IsStemOnly) AddAccompaniment(part, chords);
        }
    }

    void AddAccompaniment(Part part, List<TimedWord> chords)
    {
        foreach (var (start, beats, name) in chords)
            part.Notes.AddRange(Accompaniment.CreateNotes(part.Style, Chord.Parse(name), start, beats, BeatsPerBar));
    }

    void AddNotes(Part part, string bar)
    {
        foreach (var (start, beats, word) in SplitBar(bar, TotalBeats, BeatsPerBar))
        {
            if (word == Rest) continue;
            if (word == Hold)
            {
                // A held note at the start of a bar extends the last note of the previous bar.
                ExtendLastNote(part, beats);
                continue;
            }
            foreach (string name in word.Split('+')) part.Notes.Add(new(start, beats, ParseKey(part, name), GetAccent(start)));
        }
    }

    /// <summary>
    /// Returns the relative loudness of a note. The first beat of each bar is accented, and notes between the beats are soft.
    /// </summary>
    double GetAccent(double start)
    {
        double barPosition = start % BeatsPerBar;
        if (barPosition == 0) return 1;
        return barPosition % 1 == 0 ? .9 : .78;
    }

    static void ExtendLastNote(Part part, double beats)
    {
        if (part.Notes.Count == 0) return;
        var last = part.Notes[^1];
        part.Notes[^1] = last with { Beats = last.Beats + beats };
    }

    static int ParseKey(Part part, string name)
    {
        if (part.Instrument.Name == "drums")
        {
            int drum = Instrument.DrumLetters.IndexOf(name, StringComparison.Ordinal);
            return drum >= 0 ? drum : throw new FormatException($"No drum is called '{name}'. There are: {Instrument.DrumLetters}.");
        }
        int octave = name.Count(character => character == '\'') - name.Count(character => character == ',');
        return MiddleC + Pitch.ParseNote(name.TrimEnd('\'', ',')) + 12 * octave;
    }

    /// <summary>Word of a bar with the time that it takes up, in beats.</summary>
    readonly record struct TimedWord(double Start, double Beats, string Text);

    /// <summary>Splits a bar into notes or chords of equal length. A group in brackets takes up the time of a single note.</summary>
    static List<TimedWord> SplitBar(string bar, double start, double beats)
    {
        var timedWords = new List<TimedWord>();
        AddWords(bar, start, beats);
        return timedWords;

        void AddWords(string text, double textStart, double textBeats)
        {
            var words = SplitWords(text);
            double wordBeats = textBeats / Math.Max(1, words.Count);
            for (int i = 0; i < words.Count; i++)
            {
                double wordStart = textStart + i * wordBeats;
                if (words[i][0] == '(') AddWords(words[i][1..^1], wordStart, wordBeats);
                else if (words[i] == Hold && timedWords.Count > 0) ExtendLastWord(wordBeats);
                else timedWords.Add(new(wordStart, wordBeats, words[i]));
            }
        }

        void ExtendLastWord(double addedBeats) =>
            timedWords[^1] = timedWords[^1] with { Beats = timedWords[^1].Beats + addedBeats };
    }

    /// <summary>Splits the text of a bar of music at its spaces. A group in brackets is a single word.</summary>
    static List<string> SplitWords(string bar)
    {
        var words = new List<string>();
        int depth = 0;
        foreach (string word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (depth > 0) words[^1] += " " + word;
            else words.Add(word);
            depth += word.Count(character => character == '(') - word.Count(character => character == ')');
        }
        return words;
    }
}
