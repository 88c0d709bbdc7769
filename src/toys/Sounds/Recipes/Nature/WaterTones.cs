using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the tones of single bubbles and drops, from which most water sounds are composed.</summary>
static class WaterTones
{
    /// <summary>Generates the sound of an air bubble under water, whose pitch rises as it comes closer to the surface.</summary>
    public static Audio Bubble(double pitch, double seconds = .06)
    {
        var tone = Oscillator.Sine(seconds, Exponential((0, pitch), (seconds, pitch * 1.5)));
        return tone * Decay(seconds * 1.3, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }

    /// <summary>Generates the sound of individual drops that fall into water.</summary>
    public static Audio Drip(params Drop[] drops) =>
        Audio.Mix(drops.Select(drop => (drop.Delay, Bubble(drop.Pitch, drop.Seconds) * drop.Volume)));

    /// <summary>Drop that falls into water. Large drops sound lower and longer.</summary>
    /// <param name="Delay">Time from the start of the sound to the drop, in seconds.</param>
    public readonly record struct Drop(double Delay, double Pitch, double Volume, double Seconds = .06);
}
