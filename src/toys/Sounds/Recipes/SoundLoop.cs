using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Makes synthesised sounds, such as motors and hums, loop seamlessly, and defines their common length.</summary>
static class SoundLoop
{
    /// <summary>Duration of a loop, in seconds.</summary>
    public const double Seconds = 2;

    /// <summary>
    /// Length of a sound before <see cref="AudioLoop.MakeLoop"/> shortens it by cross-fading its end into its start, in seconds.
    /// </summary>
    public const double UncutSeconds = Seconds + .25;

    /// <summary>Rounds a frequency, so that a whole number of cycles fits into a loop and the loop has no click.</summary>
    public static double RoundPitch(double pitch) => Oscillator.RoundToWholeCycles(pitch, Seconds);

    /// <summary>
    /// Cuts a sound to a loop of the given length in seconds, without a cross-fade. For sounds that are silent or periodic at the cut.
    /// </summary>
    public static Audio CutToLoop(this Audio sound, double seconds = Seconds) => new(sound.CutTo(seconds).Samples) { Loops = true };
}
