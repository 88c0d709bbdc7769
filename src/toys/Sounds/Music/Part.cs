namespace Toybox.Toys.Sounds;

/// <summary>Part of a musical score: the notes for a single instrument.</summary>
public sealed record Part(string Name, Instrument Instrument, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>
    /// Name of the accompaniment style in which the part plays the chords where it has no written notes. Null to rest there.
    /// </summary>
    public string? AccompanimentStyle { get; init; }

    /// <summary>
    /// Name of another part whose notes this part also plays (doubles) on its own instrument. Null if it has its own notes.
    /// </summary>
    public string? DoubledPart { get; init; }

    /// <summary>
    /// Whether the part duplicates the notes of another part, so that it is only played in stems and not in the full mix.
    /// </summary>
    public bool IsStemOnly => DoubledPart is not null;

    /// <summary>Name of the score's lines that contain the notes of this part.</summary>
    internal string Line => DoubledPart ?? Name;

    internal void ExtendLastNote(double beats)
    {
        if (Notes.Count > 0) Notes[^1] = Notes[^1] with { Beats = Notes[^1].Beats + beats };
    }
}
