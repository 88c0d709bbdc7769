using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Note of a tune that is scheduled for playback. Its audio is generated in the background.</summary>
/// <param name="Start">Start time, in audio frames.</param>
/// <param name="Part">Index of the part that plays the note.</param>
/// <param name="Left">Volume of the left stereo channel.</param>
/// <param name="Right">Volume of the right stereo channel.</param>
readonly record struct ScheduledNote(int Start, int Part, Task<Audio> Audio, float Left, float Right);
