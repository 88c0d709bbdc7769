using Toybox.Synth;
using System.Globalization;

namespace Toybox.Toys.Sounds;

/// <summary>
/// A tune, read from a few lines of text. A line is a part's name and its bars; the words of a bar share its time
/// evenly. "c d e c" are four notes from the middle C up, c' lies an octave higher and c, an octave lower, "-" holds
/// on, "." rests, "(d e)" share the time of one, "c+e" sound together.
/// </summary>
public sealed class Score
{
    readonly Dictionary<string, Section> sections = [];

    public double Tempo { get; private set; } = 100;
    public double BeatsPerBar { get; private set; } = 4;
    /// <summary>How late the second eighth of a beat comes: 0 is straight, 0.33 is a full swing.</summary>
    public double Swing { get; private set; }
    public List<Part> Parts { get; } = [];
    public double Beats { get; private set; }
    public double Seconds => Beats * 60 / Tempo;

    /// <summary>Half-tones above C on which it comes home: F with its b flat, G with its f sharp. A minor closes on C as well.</summary>
    public int Tonic => Count(10) > Count(11) ? 5 : Count(6) > Count(5) ? 7 : 0;

    /// <summary>Players who are also heard by themselves, each with those who accompany them.</summary>
    public Dictionary<string, string[]> Stems { get; } = [];

    sealed class Section
    {
        public Dictionary<string, string[]> Lines { get; } = [];
        public int Bars => Lines.Values.Max(bars => bars.Length);
    }

    /// <param name="pace">1 plays as written, 1.15 is lively.</param>
    /// <param name="once">Takes the short order of sections, if the tune has one.</param>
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
        // A second line for the same part goes on where the first one ended.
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
                Parts.Add(new(words[1], Instrument.Find(words[2]), style,
                    Number(words[3])) { IsStemOnly = Parts.Exists(part => part.Name == style) });
                return null;
            case "section": return sections[words[1]] = new();
            case "stem":
                Stems[words[1]] = words.Length > 2 ? words[2..] : words[1..];
                return null;
            case "play" or "once":
                if (words[0] == "once" == once)
                    foreach (string turn in words[1..]) Play(turn);
                return null;
            default: throw new FormatException($"'{words[0]}' is none of tempo, beats, swing, part, section, stem, play, once.");
        }
    }

    static double Number(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    int Count(int key) => Parts.Where(static part => part.Instrument.Name != "drums")
        .Sum(part => part.Notes.Count(note => note.Key % 12 == key));

    /// <summary>"A" plays a section, "A-melody-beat" the same without these parts.</summary>
    void Play(string turn)
    {
        string[] silent = turn.Split('-');
        var section = sections[silent[0]];
        for (int bar = 0; bar < section.Bars; bar++, Beats += BeatsPerBar)
        {
            var chords = new List<(double Start, double Beats, string Word)>();
            // A line with fewer bars than its section is played again and again.
            if (section.Lines.TryGetValue("chords", out var names)) SplitBar(names[bar % names.Length], Beats, BeatsPerBar, chords);
            chords.RemoveAll(chord => chord.Word == ".");
            foreach (var part in Parts)
            {
                string line = part.IsStemOnly ? part.Style : part.Name;
                if (silent[1..].Contains(line)) continue;
                if (part.Name != "chords" && section.Lines.TryGetValue(line, out var bars)) AddNotes(part, bars[bar % bars.Length]);
                else if (part.Style != "" && !part.IsStemOnly)
                    foreach (var (start, beats, chord) in chords)
                        part.Notes.AddRange(Accompaniment.Play(part.Style, Chord.Read(chord), start, beats, BeatsPerBar));
            }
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
                // A bar that begins with a held note goes on with the last one of the bar before.
                if (part.Notes.Count > 0) part.Notes[^1] = part.Notes[^1] with { Beats = part.Notes[^1].Beats + beats };
                continue;
            }
            // The first beat of a bar is a little stronger, and what stands between the beats a little weaker.
            double place = start % BeatsPerBar;
            double accent = place == 0 ? 1 : place % 1 == 0 ? .9 : .78;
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

    /// <summary>The words of a bar share its time evenly; a pair of brackets shares the time of one word.</summary>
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
        double progress = beats / Math.Max(1, words.Count);
        for (int i = 0; i < words.Count; i++)
        {
            double at = start + i * progress;
            if (words[i][0] == '(') SplitBar(words[i][1..^1], at, progress, found);
            else if (words[i] == "-" && found.Count > 0) found[^1] = found[^1] with { Beats = found[^1].Beats + progress };
            else found.Add((at, progress, words[i]));
        }
    }
}
