namespace Toybox;

/// <summary>Settings that all sounds of one name share.</summary>
/// <param name="TakeCount">Number of takes: versions that differ a little and are played in turn.</param>
/// <param name="Bus">Name of a bus that controls several names together. Null for the bus of the kind.</param>
public readonly record struct SoundTraits(SoundKind Kind, bool Loops = false, int TakeCount = 1, string? Bus = null);
