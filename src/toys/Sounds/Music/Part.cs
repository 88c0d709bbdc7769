namespace Toybox.Toys.Sounds;

/// <summary>Part of a musical score: the notes for a single instrument.</summary>
public sealed record Part(string Name, Instrument Instrument, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>Name of the style in which the part accompanies the chords wherever it has no written notes. Null to rest there.</summary>
    public string? AccompanimentStyle { get; init; }

    /// <summary>
    /// Name of another part that this part doubles (plays the same notes on its own instrument). Null if it has its own notes.
    /// </summary>
    public string? DoubledPart { get; init; }

    /// <summary>Whether the part is only played in stems and not in the full mix, because it doubles another part.</summary>
    public bool IsStemOnly => DoubledPart is not null;

    /// <summary>Name that marks the lines of the score with the notes of this part.</summary>
    internal string Line => DoubledPart ?? Name;

    internal void ExtendLastNote(double beats)
    {
        if (Notes.Count > 0) Notes[^1] = Notes[^1] with { Beats = Notes[^1].Beats + beats };
    }
}
