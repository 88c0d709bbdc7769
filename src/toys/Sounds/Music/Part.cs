using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Part of a musical score, consisting of an instrument and its notes.</summary>
/// <param name="Style">Style of the accompaniment if the part has no written notes. Or the name of another part, whose notes this part
/// plays. Empty for neither.</param>
public sealed record Part(string Name, Instrument Instrument, string Style, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>
    /// Whether the part duplicates the notes of another part, so that it is only played in stems and not in the full mix.
    /// </summary>
    public bool IsStemOnly { get; init; }
}
