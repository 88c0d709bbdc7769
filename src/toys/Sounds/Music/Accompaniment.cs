namespace Toybox.Toys.Sounds;

/// <summary>
/// Generates an accompaniment from the chords of a score, for parts without written notes. Rhythm patterns have one character per eighth
/// note. In some styles, every fourth bar has fewer notes, because the melody ends a phrase there.
/// </summary>
static class Accompaniment
{
    static readonly Dictionary<string, Func<Chord, ChordSpan, IEnumerable<Note>>> styles = new()
    {
        ["strum"] = static (chord, span) => new ChordFigure(chord, span).Strum(),
        ["pluck"] = static (chord, span) => new ChordFigure(chord, span).Pluck(),
        ["roll"] = static (chord, span) => new ChordFigure(chord, span).Roll(),
        ["stabs"] = static (chord, span) => new ChordFigure(chord, span).Stab(span.IsPhraseEnd ? ".x.x.x.." : ".x.x.x.x", length: .3),
        ["hold"] = static (chord, span) => new ChordFigure(chord, span).Play(span.Start, span.Beats),
        ["waltz"] = static (chord, span) => new ChordFigure(chord, span).Stab("..x.x.", length: .6),
        // There are three eighth notes in each beat of a jig, because it is in compound time.
        ["jig"] = static (chord, span) => new ChordFigure(chord, span).Stab("..x", length: .3, eighthsPerBeat: 3),
        ["roots"] = static (chord, span) => new BassLine(chord, span).PlayRoots(),
        ["octaves"] = static (chord, span) => new BassLine(chord, span).Play("r.or.ror", length: .42),
    };

    /// <summary>Returns the notes of an accompaniment for a single chord.</summary>
    /// <param name="style">Accompaniment style, such as "strum" or "waltz".</param>
    public static IEnumerable<Note> CreateNotes(string style, Chord chord, ChordSpan span)
    {
        if (styles.TryGetValue(style, out var play)) return play(chord, span);
        throw new FormatException($"No way to play chords is called '{style}'. There are: {string.Join(", ", styles.Keys)}.");
    }
}
