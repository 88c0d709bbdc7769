using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises single bubbles and drops, the building blocks of most water sounds.</summary>
static class WaterTones
{
    /// <summary>Generates the sound of an air bubble under water. Its pitch rises as it nears the surface.</summary>
    public static Audio Bubble(double pitch, double seconds = .06)
    {
        var tone = Oscillator.Sine(seconds, Exponential((0, pitch), (seconds, pitch * 1.5)));
        return tone * Decay(seconds * 1.3, attackSeconds: .003) * FadeInOut(.001, seconds * .3);
    }

    /// <summary>Generates the sound of individual drops falling into water.</summary>
    public static Audio Drip(params Drop[] drops) =>
        Audio.Mix(drops.Select(drop => (drop.Delay, Bubble(drop.Pitch, drop.Seconds) * drop.Volume)));

    /// <summary>Drop falling into water. Large drops need a lower pitch and a longer duration.</summary>
    /// <param name="Delay">Time from the start of the sound to the drop, in seconds.</param>
    public readonly record struct Drop(double Delay, double Pitch, double Volume, double Seconds = .06);
}
