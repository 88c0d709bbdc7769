using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>One player of the band, and everything that it plays. Each part is a stem.</summary>
public sealed record Part(string Name, Instrument Instrument, string Style, double Loudness)
{
    public List<Note> Notes { get; } = [];

    /// <summary>It plays another's notes, and only in stems that call for it.</summary>
    public bool IsStemOnly { get; init; }
}
