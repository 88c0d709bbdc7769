using System.Globalization;
using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Parser for the text format of musical scores. Lines such as "tempo 108" contain settings. All other lines contain the name of a part and
/// its bars, separated by "|". All notes in a bar have the same length: "c d e c" are four notes, starting at middle C. "c'" is an octave
/// higher, and "c," an octave lower. "-" extends the previous note, and "." is a rest. "(d e)" are two notes in the time of one. "c+e" are
/// two notes at the same time.
/// </summary>
/// <param name="playsOnce">Whether to use the order of sections for a single performance (line "once") instead of that for a loop (line
/// "play").</param>
sealed class ScoreParser(bool playsOnce)
{
    const int MiddleC = 60;

    // Name of the line that contains the chords of a section.
    const string ChordLine = "chords";

    readonly Score score = new();
    readonly Dictionary<string, Section> sections = [];

    /// <summary>Section to which new bars are added. Null before the first section.</summary>
    Section? currentSection;

    public Score Parse(string text)
    {
        foreach (var (index, line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            if (line == "" || line[0] == '#') continue;
            try
            {
                if (line.Contains('|')) ParseBars(line);
                else ParseDirective(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException error)
            {
                throw new FormatException($"Line {index + 1}, '{line}': {error.Message}", error);
            }
        }
        return score;
    }

    void ParseBars(string line)
    {
        if (currentSection is null) throw new FormatException("notes stand before the first section.");
        string[] columns = line.Split('|', StringSplitOptions.TrimEntries);
        currentSection.AddBars(part: columns[0], columns[1..^1]);
    }

    void ParseDirective(string[] words)
    {
        switch (words)
        {
            case ["tempo", var tempo, ..]:
                score.Tempo = ParseNumber(tempo);
                break;
            case ["beats", var beats, ..]:
                score.BeatsPerBar = ParseNumber(beats);
                break;
            case ["swing", var swing, ..]:
                score.Swing = ParseNumber(swing);
                break;
            case ["part", var name, var instrument, var loudness, .. var style]:
                AddPart(name, Instrument.Find(instrument), ParseNumber(loudness), style.FirstOrDefault());
                break;
            case ["section", var name, ..]:
                currentSection = new();
                sections[name] = currentSection;
                break;
            case ["stem", var onlyPart]:
                score.Stems[onlyPart] = [onlyPart];
                break;
            case ["stem", var name, .. var parts]:
                score.Stems[name] = parts;
                break;
            case ["play", _, ..]:
                if (!playsOnce) AppendSections(words[1..]);
                break;
            case ["once", _, ..]:
                if (playsOnce) AppendSections(words[1..]);
                break;
            default:
                throw new FormatException(
                    $"'{words[0]}' lacks a value, or is none of tempo, beats, swing, part, section, stem, play, once.");
        }
    }

    /// <summary>Adds a part to the score.</summary>
    /// <param name="style">Accompaniment style for the chords, or the name of an earlier part whose notes are doubled. Null for
    /// neither.</param>
    void AddPart(string name, Instrument instrument, double loudness, string? style)
    {
        bool isDouble = score.Parts.Exists(part => part.Name == style);
        score.Parts.Add(new(name, instrument, loudness)
        {
            AccompanimentStyle = isDouble ? null : style,
            DoubledPart = isDouble ? style : null,
        });
    }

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
            var playingParts = score.Parts.Where(part => !words[1..].Contains(part.Line)).ToList();
            for (int bar = 0; bar < section.BarCount; bar++)
            {
                foreach (var part in playingParts) AppendBar(part, section, bar);
                score.TotalBeats += score.BeatsPerBar;
            }
        }
    }

    // Appends a bar to a part. If the section has no written notes for the part, it accompanies the chords.
    void AppendBar(Part part, Section section, int bar)
    {
        if (part.Line != ChordLine && section.FindBar(part.Line, bar) is { } notes) AppendNotes(part, notes);
        else if (part.AccompanimentStyle is { } style && section.FindBar(ChordLine, bar) is { } chords) AppendChords(part, style, chords);
    }

    void AppendNotes(Part part, string bar)
    {
        foreach (var symbol in ParseBar(bar).Where(static symbol => !symbol.IsRest))
        {
            // At the start of a bar, the hold symbol extends the last note of the previous bar.
            if (symbol.IsHold) part.ExtendLastNote(symbol.Beats);
            else part.Notes.AddRange(symbol.Text.Split('+').Select(name => CreateNote(name, symbol)));
        }

        Note CreateNote(string name, ScoreSymbol symbol)
        {
            int key = part.Instrument.IsPercussion ? DrumKit.ParseDrum(name) : ParseKey(name);
            return new(symbol.Start, symbol.Beats, key, GetAccent(symbol.Start));
        }
    }

    void AppendChords(Part part, string style, string bar)
    {
        foreach (var (start, beats, chord) in ParseBar(bar).Where(static symbol => !symbol.IsRest))
            part.Notes.AddRange(Accompaniment.CreateNotes(style, Chord.Parse(chord), start, beats, score.BeatsPerBar));
    }

    List<ScoreSymbol> ParseBar(string bar) => ScoreSymbol.ParseBar(bar, score.TotalBeats, score.BeatsPerBar);

    /// <summary>
    /// Returns the relative loudness of a note. The first beat of each bar is accented, and notes between the beats are soft.
    /// </summary>
    double GetAccent(double start)
    {
        double barPosition = start % score.BeatsPerBar;
        if (barPosition == 0) return 1;
        return barPosition % 1 == 0 ? .9 : .78;
    }

    static double ParseNumber(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    // Returns the MIDI note number for the name of a note, such as "f#'".
    static int ParseKey(string note)
    {
        int octave = note.Count(character => character == '\'') - note.Count(character => character == ',');
        return MiddleC + Pitch.ParseNote(note.TrimEnd('\'', ',')) + 12 * octave;
    }

    /// <summary>Section of a score, such as a verse. Contains the unparsed bars of each part.</summary>
    sealed class Section
    {
        readonly Dictionary<string, string[]> lines = [];

        public int BarCount => lines.Values.Max(bars => bars.Length);

        /// <summary>Appends bars to a part. The bars of a part can be spread over several lines.</summary>
        public void AddBars(string part, string[] bars) => lines[part] = [.. lines.GetValueOrDefault(part, []), .. bars];

        /// <summary>
        /// Returns a bar of a part in this section, or null if the section has no such part. If the part has too few bars, they are
        /// repeated.
        /// </summary>
        public string? FindBar(string part, int index) => lines.TryGetValue(part, out string[]? bars) ? bars[index % bars.Length] : null;
    }
}
