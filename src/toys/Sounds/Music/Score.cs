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
    readonly Dictionary<string, Section> sections = [];

    /// <summary>Tempo, in beats per minute.</summary>
    public double Tempo { get; private set; } = 100;
    public double BeatsPerBar { get; private set; } = 4;

    /// <summary>Delay of the second eighth note of each beat, from 0 for straight rhythm to .33 for full swing.</summary>
    public double Swing { get; private set; }
    public List<Part> Parts { get; } = [];

    /// <summary>Length of the score, in beats.</summary>
    public double Beats { get; private set; }
    public double Seconds => Beats * 60 / Tempo;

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

    /// <summary>Parts of each stem by the stem's name. A stem is a selection of parts that is played alone.</summary>
    public Dictionary<string, string[]> Stems { get; } = [];

    sealed class Section
    {
        public Dictionary<string, string[]> Lines { get; } = [];
        public int Bars => Lines.Values.Max(bars => bars.Length);
    }

    /// <summary>Parses a score.</summary>
    /// <param name="pace">Factor for the tempo. Higher values are faster.</param>
    /// <param name="once">Whether to play the sections of the line "once" instead of those of the line "play", if the score has such a
    /// line.</param>
    public static Score Parse(string text, double pace = 1, bool once = false)
    {
        var score = new Score();
        once &= text.Contains("\nonce ", StringComparison.Ordinal);
        Section? section = null;
        int number = 0;
        foreach (string line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            number++;
            if (line == "" || line[0] == '#') continue;
            try
            {
                if (line.Contains('|')) ParseBars(section ?? throw new FormatException("notes stand before the first section."), line);
                else section = score.ParseDirective(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), once) ?? section;
            }
            catch (Exception error) when (error is FormatException or KeyNotFoundException or IndexOutOfRangeException)
            {
                throw new FormatException($"Line {number}, '{line}': {error.Message}", error);
            }
        }
        score.Tempo *= pace;
        return score;
    }

    static void ParseBars(Section section, string line)
    {
        string[] bars = line.Split('|', StringSplitOptions.TrimEntries);
        // A further line of the same part continues the previous one.
        section.Lines[bars[0]] = [.. section.Lines.GetValueOrDefault(bars[0], []), .. bars[1..^1]];
    }

    Section? ParseDirective(string[] words, bool once)
    {
        switch (words[0])
        {
            case "tempo": Tempo = ParseNumber(words[1]); return null;
            case "beats": BeatsPerBar = ParseNumber(words[1]); return null;
            case "swing": Swing = ParseNumber(words[1]); return null;
            case "part":
                string style = words.Length > 4 ? words[4] : "";
                bool isStemOnly = Parts.Exists(part => part.Name == style);
                Parts.Add(new(words[1], Instrument.Find(words[2]), style, ParseNumber(words[3])) { IsStemOnly = isStemOnly });
                return null;
            case "section": return sections[words[1]] = new();
            case "stem":
                Stems[words[1]] = words.Length > 2 ? words[2..] : words[1..];
                return null;
            case "play" or "once":
                bool isForOnce = words[0] == "once";
                if (isForOnce == once)
                    foreach (string section in words[1..]) AppendSections(section);
                return null;
            default: throw new FormatException($"'{words[0]}' is none of tempo, beats, swing, part, section, stem, play, once.");
        }
    }

    static double ParseNumber(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Returns how often a note occurs in the score, in any octave. Drums are ignored.</summary>
    int CountNotes(int semitone) => Parts.Where(static part => part.Instrument.Name != "drums")
        .Sum(part => part.Notes.Count(note => note.Key % 12 == semitone));

    /// <summary>
    /// Appends a section to the tune. "A" is the whole section "A", and "A-melody-beat" is the same section without the parts "melody" and
    /// "beat".
    /// </summary>
    void AppendSections(string text)
    {
        string[] words = text.Split('-');
        var section = sections[words[0]];
        string[] silentParts = words[1..];
        for (int bar = 0; bar < section.Bars; bar++)
        {
            var chords = new List<(double Start, double Beats, string Word)>();
            // A line with fewer bars than its section is repeated.
            if (section.Lines.TryGetValue("chords", out var names)) SplitBar(names[bar % names.Length], Beats, BeatsPerBar, chords);
            chords.RemoveAll(chord => chord.Word == ".");
            foreach (var part in Parts)
            {
                string line = part.IsStemOnly ? part.Style : part.Name;
                if (silentParts.Contains(line)) continue;
                if (part.Name != "chords" && section.Lines.TryGetValue(line, out var bars)) AddNotes(part, bars[bar % bars.Length]);
                else if (part.Style != "" && !part.IsStemOnly)
                    foreach (var (start, beats, chord) in chords)
                        part.Notes.AddRange(Accompaniment.CreateNotes(part.Style, Chord.Parse(chord), start, beats, BeatsPerBar));
            }
            Beats += BeatsPerBar;
        }
    }

    void AddNotes(Part part, string bar)
    {
        var words = new List<(double Start, double Beats, string Word)>();
        SplitBar(bar, Beats, BeatsPerBar, words);
        foreach (var (start, beats, word) in words)
        {
            if (word == ".") continue;
            if (word == "-")
            {
                // "-" at the start of a bar extends the last note of the previous bar.
                if (part.Notes.Count > 0) part.Notes[^1] = part.Notes[^1] with { Beats = part.Notes[^1].Beats + beats };
                continue;
            }
            // Accent the first beat of each bar, and play notes between the beats softly.
            double barPosition = start % BeatsPerBar;
            double accent = barPosition == 0 ? 1 : barPosition % 1 == 0 ? .9 : .78;
            foreach (string name in word.Split('+')) part.Notes.Add(new(start, beats, ParseKey(part, name), accent));
        }
    }

    static int ParseKey(Part part, string name)
    {
        if (part.Instrument.Name == "drums")
        {
            int drum = Instrument.Drums.IndexOf(name, StringComparison.Ordinal);
            return drum >= 0 ? drum : throw new FormatException($"No drum is called '{name}'. There are: {Instrument.Drums}.");
        }
        string letters = name.TrimEnd('\'', ',');
        return 60 + Pitch.ParseNote(letters) + 12 * (name.Count(sign => sign == '\'') - name.Count(sign => sign == ','));
    }

    /// <summary>
    /// Splits a bar into its notes or chords, which share the time evenly. A group in brackets shares the time of a single one.
    /// </summary>
    static void SplitBar(string bar, double start, double beats, List<(double Start, double Beats, string Word)> found)
    {
        var words = new List<string>();
        int depth = 0;
        foreach (string word in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (depth > 0) words[^1] += " " + word;
            else words.Add(word);
            depth += word.Count(sign => sign == '(') - word.Count(sign => sign == ')');
        }
        double wordBeats = beats / Math.Max(1, words.Count);
        for (int i = 0; i < words.Count; i++)
        {
            double wordStart = start + i * wordBeats;
            if (words[i][0] == '(') SplitBar(words[i][1..^1], wordStart, wordBeats, found);
            else if (words[i] == "-" && found.Count > 0) found[^1] = found[^1] with { Beats = found[^1].Beats + wordBeats };
            else found.Add((wordStart, wordBeats, words[i]));
        }
    }
}
