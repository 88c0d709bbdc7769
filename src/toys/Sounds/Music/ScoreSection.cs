namespace Toybox.Toys.Sounds;

/// <summary>Section of a score, such as a verse, with the unparsed bars of each part.</summary>
sealed class ScoreSection
{
    // Name of the line in a score that contains the chords.
    const string ChordLine = "chords";

    readonly Dictionary<string, string[]> lines = [];

    int BarCount => lines.Values.Max(bars => bars.Length);

    /// <summary>Appends bars to a part. Can be called repeatedly if a part extends over several lines of the score.</summary>
    public void AddBars(string part, string[] bars) => lines[part] = [.. lines.GetValueOrDefault(part, []), .. bars];

    /// <summary>Appends the notes of the section to the end of a score.</summary>
    /// <param name="omittedLines">Names of the parts to leave out.</param>
    public void AppendTo(Score score, string[] omittedLines)
    {
        var playingParts = score.Parts.Where(part => !omittedLines.Contains(part.Line)).ToList();
        for (int bar = 0; bar < BarCount; bar++)
        {
            foreach (var part in playingParts) AppendBar(part, bar, new(score.TotalBeats, score.BeatsPerBar));
            score.TotalBeats += score.BeatsPerBar;
        }
    }

    // Appends a bar to a part. If the section has no written notes for the part, it accompanies the chords.
    void AppendBar(Part part, int index, ScoreBar bar)
    {
        if (part.Line != ChordLine && FindBar(part.Line, index) is { } notes) bar.AppendNotes(part, notes);
        else if (part.AccompanimentStyle is { } style && FindBar(ChordLine, index) is { } chords) bar.AppendChords(part, style, chords);
    }

    /// <summary>
    /// Returns a bar of a part, or null if the section does not contain the part. If the part has too few bars, they repeat.
    /// </summary>
    string? FindBar(string part, int index) => lines.TryGetValue(part, out string[]? bars) ? bars[index % bars.Length] : null;
}
