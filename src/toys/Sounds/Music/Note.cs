using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Note of a part. Times are in beats from the start of the tune.</summary>
/// <param name="Key">MIDI key, or the index of a drum in <see cref="Instrument.Drums"/>.</param>
public readonly record struct Note(double Start, double Beats, int Key, double Loudness = 1);
