namespace Toybox.Toys.Sounds;

/// <summary>Part of a musical score, consisting of an instrument and its notes.</summary>
public sealed record Part(string Name, Instrument Instrument, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>Style in which the part plays the chords in sections where it has no written notes, or null if it rests there.</summary>
    public string? AccompanimentStyle { get; init; }

    /// <summary>Name of the part whose notes this part plays on another instrument, or null if it has its own notes.</summary>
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
