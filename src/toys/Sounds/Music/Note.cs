namespace Toybox.Toys.Sounds;

/// <summary>Note in a musical score. Its start and length are in beats.</summary>
/// <param name="Key">MIDI note number or, for percussion, the index of a drum in the <see cref="DrumKit"/>.</param>
public readonly record struct Note(double Start, double Beats, int Key, double Loudness = 1);
