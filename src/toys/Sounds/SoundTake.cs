namespace Toybox.Toys.Sounds;

/// <summary>One of the takes of a sound, which differ slightly and are played in turn.</summary>
/// <param name="Take">Zero-based index of the take.</param>
readonly record struct SoundTake(string Name, int Take);
