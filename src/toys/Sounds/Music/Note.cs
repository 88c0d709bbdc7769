using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>One note of a part. Times are in beats from the start of the tune.</summary>
public readonly record struct Note(double Start, double Beats, int Key, double Loudness = 1);
