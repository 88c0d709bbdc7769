namespace Toybox;

/// <summary>What the sound data says about all sounds of one name.</summary>
/// <param name="TakeCount">How many versions there are, which differ a little and are played in turn.</param>
/// <param name="Bus">A bus of its own, for names that are turned up or down together.</param>
public readonly record struct SoundTraits(SoundKind Kind, bool Loops = false, int TakeCount = 1, string? Bus = null);
