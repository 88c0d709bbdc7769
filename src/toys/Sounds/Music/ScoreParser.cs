using System.Globalization;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Parser for the text format of musical scores. Lines such as "tempo 108" are settings. All other lines contain the name of a part and its
/// bars, separated by "|". All notes in a bar have the same length: "c d e c" is four notes, starting at middle C. "c'" is an octave
/// higher, and "c," an octave lower. "-" extends the previous note, and "." is a rest. "(d e)" is two notes in the time of one. "c+e" is
/// two simultaneous notes.
/// </summary>
/// <param name="playsOnce">Whether to use the section order for a single performance (line "once") instead of the one for a loop (line
/// "play").</param>
sealed class ScoreParser(bool playsOnce)
{
    readonly Score score = new();
    readonly Dictionary<string, ScoreSection> sections = [];

    /// <summary>Section to which new bars are added. Null before the first section.</summary>
    ScoreSection? currentSection;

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
    /// <param name="style">Accompaniment style for the chords, or the name of an earlier part to double. Null for neither.</param>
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
    /// Appends sections to the score. "A" is the whole section "A", and "A-melody-beat" is that section without the parts "melody" and
    /// "beat".
    /// </summary>
    void AppendSections(string[] names)
    {
        foreach (string name in names)
        {
            string[] words = name.Split('-');
            if (!sections.TryGetValue(words[0], out var section)) throw new FormatException($"No section is called '{words[0]}'.");
            section.AppendTo(score, omittedLines: words[1..]);
        }
    }

    static double ParseNumber(string word) => double.Parse(word, CultureInfo.InvariantCulture);
}
