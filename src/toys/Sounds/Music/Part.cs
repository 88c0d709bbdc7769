using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Part of a score: an instrument and its notes. Each part can be played separately as a stem.</summary>
/// <param name="Style">Style of the accompaniment that replaces written notes, or the part whose notes this one shares.</param>
public sealed record Part(string Name, Instrument Instrument, string Style, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>Whether the part shares the notes of another, and is only heard in stems that include it.</summary>
    public bool IsStemOnly { get; init; }
}
