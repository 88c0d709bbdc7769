using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Common length of synthesised loops, such as motors and hums.</summary>
static class SoundLoop
{
    /// <summary>Duration of a loop, in seconds.</summary>
    public const double Seconds = 2;

    /// <summary>Duration of a sound before <see cref="AudioLoop.MakeLoop"/> cross-fades its end into its beginning, in seconds.</summary>
    public const double UncutSeconds = Seconds + .25;

    /// <summary>Returns the nearest pitch with a whole number of cycles in a loop, so that its end fits its beginning.</summary>
    public static double RoundPitch(double pitch) => Oscillator.RoundToWholeCycles(pitch, Seconds);

    /// <summary>
    /// Cuts a sound to a loop of the given length without a cross-fade. For sounds that are already silent or periodic at the cut.
    /// </summary>
    public static Audio CutToLoop(this Audio sound, double seconds = Seconds) => new(sound.CutTo(seconds).Samples) { Loops = true };
}
