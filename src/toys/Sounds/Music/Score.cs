using Toybox.Synth;
using System.Globalization;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Music that is parsed from a short text. Each line has the name of a part and its bars, and the words of a bar share its time evenly. "c
/// d e c" are four notes from middle C up, c' is an octave higher and c, an octave lower, "-" holds the last note, "." is a rest, "(d e)"
/// share the time of one word, and "c+e" sound together.
/// </summary>
public sealed class Score
{
    readonly Dictionary<string, Section> sections = [];

    /// <summary>Beats per minute.</summary>
    public double Tempo { get; private set; } = 100;
    public double BeatsPerBar { get; private set; } = 4;

    /// <summary>Delay of the second eighth of each beat: 0 is straight, .33 is a full swing.</summary>
    public double Swing { get; private set; }
    public List<Part> Parts { get; } = [];

    /// <summary>Length in beats.</summary>
    public double Beats { get; private set; }
    public double Seconds => Beats * 60 / Tempo;

    /// <summary>Key of the tune, in semitones above C. Only C, F and G major are recognised. A minor counts as C.</summary>
    public int Tonic
    {
        get
        {
            const int F = 5;
            const int FSharp = 6;
            const int G = 7;
            const int BFlat = 10;
            const int B = 11;
            if (Count(BFlat) > Count(B)) return F;
            return Count(FSharp) > Count(F) ? G : 0;
        }
    }

    /// <summary>Parts that can be played alone, by name, each with the parts that accompany it.</summary>
    public Dictionary<string, string[]> Stems { get; } = [];

    sealed class Section
    {
        public Dictionary<string, string[]> Lines { get; } = [];
        public int Bars => Lines.Values.Max(bars => bars.Length);
    }

    /// <summary>Parses a score.</summary>
    /// <param name="pace">Factor for the tempo.</param>
    /// <param name="once">Whether to use the short order of sections, if the tune has one.</param>
    public static Score Read(string text, double pace = 1, bool once = false)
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
        // A further line of the same part continues the one before.
        section.Lines[bars[0]] = [.. section.Lines.GetValueOrDefault(bars[0], []), .. bars[1..^1]];
    }

    Section? ParseDirective(string[] words, bool once)
    {
        switch (words[0])
        {
            case "tempo": Tempo = Number(words[1]); return null;
            case "beats": BeatsPerBar = Number(words[1]); return null;
            case "swing": Swing = Number(words[1]); return null;
            case "part":
                string style = words.Length > 4 ? words[4] : "";
                bool isStemOnly = Parts.Exists(part => part.Name == style);
                Parts.Add(new(words[1], Instrument.Find(words[2]), style, Number(words[3])) { IsStemOnly = isStemOnly });
                return null;
            case "section": return sections[words[1]] = new();
            case "stem":
                Stems[words[1]] = words.Length > 2 ? words[2..] : words[1..];
                return null;
            case "play" or "once":
                bool isForOnce = words[0] == "once";
                if (isForOnce == once)
                    foreach (string section in words[1..]) Play(section);
                return null;
            default: throw new FormatException($"'{words[0]}' is none of tempo, beats, swing, part, section, stem, play, once.");
        }
    }

    static double Number(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Returns the number of notes with a pitch, in any octave.</summary>
    int Count(int semitone) => Parts.Where(static part => part.Instrument.Name != "drums")
        .Sum(part => part.Notes.Count(note => note.Key % 12 == semitone));

    /// <summary>Appends a section: "A" is the whole section, "A-melody-beat" leaves out these parts.</summary>
    void Play(string text)
    {
        string[] words = text.Split('-');
        var section = sections[words[0]];
        string[] silentParts = words[1..];
        for (int bar = 0; bar < section.Bars; bar++)
        {
            var chords = new List<(double Start, double Beats, string Word)>();
            // A line with fewer bars than its section repeats.
            if (section.Lines.TryGetValue("chords", out var names)) SplitBar(names[bar % names.Length], Beats, BeatsPerBar, chords);
            chords.RemoveAll(chord => chord.Word == ".");
            foreach (var part in Parts)
            {
                string line = part.IsStemOnly ? part.Style : part.Name;
                if (silentParts.Contains(line)) continue;
                if (part.Name != "chords" && section.Lines.TryGetValue(line, out var bars)) AddNotes(part, bars[bar % bars.Length]);
                else if (part.Style != "" && !part.IsStemOnly)
                    foreach (var (start, beats, chord) in chords)
                        part.Notes.AddRange(Accompaniment.Play(part.Style, Chord.Read(chord), start, beats, BeatsPerBar));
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
                // "-" at the start of a bar extends the last note of the bar before.
                if (part.Notes.Count > 0) part.Notes[^1] = part.Notes[^1] with { Beats = part.Notes[^1].Beats + beats };
                continue;
            }
            // The first beat of a bar is accented, and notes between the beats are softer.
            double barPosition = start % BeatsPerBar;
            double accent = barPosition == 0 ? 1 : barPosition % 1 == 0 ? .9 : .78;
            foreach (string name in word.Split('+')) part.Notes.Add(new(start, beats, Key(part, name), accent));
        }
    }

    static int Key(Part part, string name)
    {
        if (part.Instrument.Name == "drums")
        {
            int drum = Instrument.Drums.IndexOf(name, StringComparison.Ordinal);
            return drum >= 0 ? drum : throw new FormatException($"No drum is called '{name}'. There are: {Instrument.Drums}.");
        }
        string letters = name.TrimEnd('\'', ',');
        return 60 + Pitch.ParseNote(letters) + 12 * (name.Count(sign => sign == '\'') - name.Count(sign => sign == ','));
    }

    /// <summary>Splits a bar into its words, which share the time evenly. A pair of brackets shares the time of one word.</summary>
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
