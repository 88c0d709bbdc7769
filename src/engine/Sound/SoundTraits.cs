namespace Toybox;

/// <summary>Settings shared by all sounds with the same name.</summary>
/// <param name="VariantCount">Number of variants: slightly different takes of the sound, which are played in turn.</param>
/// <param name="Bus">Name of the mixer bus, which can be shared with other sounds. Null for the default bus of the kind.</param>
public readonly record struct SoundTraits(SoundKind Kind, bool Loops = false, int VariantCount = 1, string? Bus = null);
